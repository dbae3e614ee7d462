import { dispatch, setOperations } from '../lib/actions';
import { handles } from '../lib/handles';
import type { ServerResponse } from '../lib/server/response';

/** Replaces the app by the maintenance page, with the server's message if there is one. */
export const goDown = (system_maintenance?: string) =>
  dispatch(setOperations({ status: 'down', ...(system_maintenance && { system_maintenance }) }));

/**
 * Opens the maintenance page if a failed response announces maintenance, or if the first screen `needed` the
 * response.
 */
export function checkOutage({ failed, text }: ServerResponse, needed = false) {
  if (!failed) return;
  const message = maintenanceText(text);
  if (message || (needed && !handles.navigation)) goDown(message);
}

/** Returns the first quoted text of a response that announces maintenance. */
function maintenanceText(text = '') {
  if (!text.includes('system_maintenance')) return undefined;
  return /(["'])((?:\\.|(?!\1)[^\\])*)\1/s.exec(text)?.[2];
}
