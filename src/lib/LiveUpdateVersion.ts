import { AppManifest } from './AppManifest';
import { Build } from './Build';

/** "3.45.1.5.1": the installed app's version, then the script's. */
export const LiveUpdateVersion = () =>
  `${Build.version()}.${AppManifest.majorVersion}.${AppManifest.minorVersion}`;
