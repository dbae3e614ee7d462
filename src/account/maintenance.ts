import { dispatch, setOperations } from '../lib/actions';
import { handles } from '../lib/handles';
import type { ServerResponse } from '../lib/server/response';

/** Stops the app, with the servers' own words if they sent some. */
export const goDown = (system_maintenance?: string) =>
  dispatch(setOperations({ status: 'down', ...(system_maintenance && { system_maintenance }) }));

/** Stops the app if a failed request tells of maintenance, or if the first screen `needed` it. */
export function checkOutage({ failed, text }: ServerResponse, needed = false) {
  if (!failed) return;
  const message = maintenanceText(text);
  if (message || (needed && !handles.navigation)) goDown(message);
}

/** The first quoted text of an answer that speaks of maintenance. */
function maintenanceText(text = '') {
  if (!text.includes('system_maintenance')) return undefined;
  return /(["'])((?:\\.|(?!\1)[^\\])*)\1/s.exec(text)?.[2];
}
