import { Lib } from '../lib/Lib';

/** Opens a link in a text of a server: within the app under a title, or outside of it without one. */
export function openWebLink(link: string | null | undefined, title?: string) {
  // Some texts cut their long links short.
  if (!link || link.endsWith('…')) return;
  const url = link.startsWith('http') ? link : `http://${link}`;
  if (title) Lib.Router.goto('webview', { url, title });
  else Lib.LinkingHelper.open(url);
}
