import type { Routes } from '../routes';
import { simplePage } from '../simplePage';

/** The web pages of the help desk, for builds without its SDK. */
export function register(routes: Routes): void {
  const pages = routes.under('/help-desk');
  pages.get('/hc', () =>
    simplePage('Help Center', 'How points are credited, and when rewards come.'),
  );
  pages.get('/hc/requests/new', () =>
    simplePage('Submit a request', 'Tell us what went wrong. A person will answer.'),
  );
}
