import type { AlertContent } from './alert';
import { alertQueue } from './alertQueue';

/** A browser has no such dialog, so the app draws the alerts of this queue itself. */
export const showAlert = (alert: AlertContent) => alertQueue.add(alert);
