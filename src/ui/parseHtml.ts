/*
 * Turns HTML into a tree of elements and texts in one pass over its tags. The text between two
 * tags is added to the innermost open element, and `open` holds the path from the root to that
 * element.
 */
import { decodeHtml } from './decodeHtml';

export interface HtmlElement {
  name: string;
  /** The address of a link. */
  href?: string;
  children: HtmlNode[];
}
export type HtmlNode = HtmlElement | string;

/**
 * Quoted values are matched as a whole, so a ">" inside them doesn't end the tag. Comments match
 * without groups, so they have no name and add nothing.
 */
const tags = /<!--[\s\S]*?-->|<!?(\/?)([a-z][a-z\d]*)((?:"[^"]*"|'[^']*'|[^'">])*)>/gi;
const withoutContent = new Set(['hr', 'img', 'input', 'link', 'meta', 'wbr']);
/** The content of these elements is never shown. */
const unseen = /<(script|style|head|title)\b[\s\S]*?<\/\1\s*>/gi;
const closedByTheNext = new Set(['li', 'p', 'dt', 'dd', 'tr', 'td', 'th']);

/** Parses simple HTML, even if tags aren't closed properly. */
export function parseHtml(html: string): HtmlNode[] {
  const source = html.replace(unseen, '');
  const root: HtmlElement = { name: '', children: [] };
  const open = [root];
  let end = 0;

  const add = (node: HtmlNode) => open.at(-1)?.children.push(node);
  const addText = (text: string) => {
    // Repeated spaces count as one, but non-breaking spaces are kept.
    if (text) add(decodeHtml(text.replace(/[ \t\r\n\f]+/g, ' ')));
  };
  const close = (name: string) => {
    // Closing an element also closes those inside it: in "<b><i>x</b>y", "y" is outside both. A
    // closing tag without an open element gives -1 and is ignored, and the root at 0 stays open.
    const level = open.findLastIndex((element) => element.name === name);
    if (level > 0) open.length = level;
  };

  for (const match of source.matchAll(tags)) {
    const [tag, slash, written = '', attributes = ''] = match;
    addText(source.slice(end, match.index));
    end = match.index + tag.length;
    const name = written.toLowerCase();
    if (slash) close(name);
    else if (name === 'br') add('\n');
    else if (name) {
      // In "<li>a<li>b" the second item becomes a sibling of the first, not its child.
      if (closedByTheNext.has(name) && open.at(-1)?.name === name) open.pop();
      const element: HtmlElement = { name, href: hrefOf(attributes), children: [] };
      add(element);
      if (!withoutContent.has(name) && !attributes.endsWith('/')) open.push(element);
    }
  }
  addText(source.slice(end));
  return root.children;
}

function hrefOf(attributes: string) {
  const [, double, single, bare] =
    /(?:^|\s)href\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/i.exec(attributes) ?? [];
  const address = double ?? single ?? bare;
  return address && decodeHtml(address).trim();
}
