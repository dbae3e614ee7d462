import { Lib } from '../Lib';
import { AppManifest } from './AppManifest';

/** "3.45.1.5.1": the version of the installed app, followed by that of its JavaScript. */
export const LiveUpdateVersion = () =>
  `${Lib.Build.version()}.${AppManifest.majorVersion}.${AppManifest.minorVersion}`;
