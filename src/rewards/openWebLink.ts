import { Lib } from '../lib/Lib';

/** Opens a link in a text of a server: within the app under a title, or outside of it without one. */
export function openWebLink(link: string | null | undefined, title?: string) {
  const url = webAddressOf(link);
  if (!url) return;
  if (title) Lib.Router.goto('webview', { url, title });
  else Lib.LinkingHelper.open(url);
}

/** The address that such a link means. Some texts cut their long links short: these lead nowhere. */
export function webAddressOf(link?: string | null): string | undefined {
  if (!link || link.endsWith('…')) return undefined;
  if (link.startsWith('http//')) return link.replace('http//', 'http://');
  return link.startsWith('http') ? link : `http://${link}`;
}
