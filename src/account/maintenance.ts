import { dispatch, setOperations } from '../lib/actions';
import { handles } from '../lib/handles';

/** Stops the app, with the servers' own words if they sent some. */
export const goDown = (system_maintenance?: string) =>
  dispatch(setOperations({ status: 'down', ...(system_maintenance && { system_maintenance }) }));

/** Stops the app if a failed request tells of maintenance, or if the first screen `needed` it. */
export function checkOutage(error: unknown, needed = false) {
  const message = maintenanceText(error);
  if (message || (needed && !handles.navigation)) goDown(message);
}

/** The first quoted text of an answer that speaks of maintenance. */
function maintenanceText(error: unknown) {
  if (!announcesMaintenance(error)) return undefined;
  return /(["'])((?:\\.|(?!\1)[^\\])*)\1/s.exec(error)?.[2];
}

export const announcesMaintenance = (error: unknown): error is string =>
  typeof error === 'string' && error.includes('system_maintenance');
