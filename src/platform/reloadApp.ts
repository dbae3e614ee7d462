import { reloadAppAsync } from 'expo';

/** Restarts the app's script in builds without an update server. */
export const reloadApp = reloadAppAsync;
