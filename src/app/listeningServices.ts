import { Lib } from '../lib/Lib';

/**
 * Services that nobody calls at start because they only listen. Naming one here creates it, before
 * the first event that it waits for. One that is still to be built joins the list with its subsystem.
 */
export const startListeningServices = () => [
  Lib.Program,
  Lib.Network,
  Lib.Device,
  Lib.Feature,
  Lib.AdTracking,
  Lib.OmEvent,
  Lib.AppsFlyer,
  Lib.FullStory,
  Lib.JWT,
];
