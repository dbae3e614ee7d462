import { reloadAppAsync } from 'expo';

/** Starts the app's script again, in builds that live updates can't restart. */
export const reloadApp = reloadAppAsync;
