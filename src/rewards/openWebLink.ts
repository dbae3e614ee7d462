import { Lib } from '../lib/Lib';

/** Opens a link from a text of the server: with a title in the app, without one in the browser. */
export function openWebLink(link: string | null | undefined, title?: string) {
  const url = webAddressOf(link);
  if (!url) return;
  if (title) Lib.Router.goto('webview', { url, title });
  else Lib.LinkingHelper.open(url);
}

/** Completes the address of a link. Undefined when the text has shortened it with "…". */
export function webAddressOf(link?: string | null): string | undefined {
  if (!link || link.endsWith('…')) return undefined;
  if (link.startsWith('http//')) return link.replace('http//', 'http://');
  return link.startsWith('http') ? link : `http://${link}`;
}
