import type { AlertContent } from './alert';
import { alertQueue } from './alertQueue';

/** A browser has no such dialog: the kit draws what waits in the queue. */
export const showAlert = (alert: AlertContent) => alertQueue.add(alert);
