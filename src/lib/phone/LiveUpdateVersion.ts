import { Lib } from '../Lib';
import { AppManifest } from './AppManifest';

/** "3.45.1.5.1": the installed app's version, then the script's. */
export const LiveUpdateVersion = () =>
  `${Lib.Build.version()}.${AppManifest.majorVersion}.${AppManifest.minorVersion}`;
