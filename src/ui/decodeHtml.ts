/*
 * Replaces the HTML character references in a text with the characters they stand for. One pattern
 * finds decimal, hexadecimal and named references. Names are looked up in `named`, while numbers
 * go through `windows` first. The text is scanned once and results are not decoded again, so
 * "&amp;lt;" becomes "&lt;" and not "<".
 */
import { textOf } from '../lib/records/textOf';

/** The names of the characters 160 to 255, in order. */
const latin =
  'nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr deg plusmn sup2 sup3 acute micro para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest Agrave Aacute Acirc Atilde Auml Aring AElig Ccedil Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml ETH Ntilde Ograve Oacute Ocirc Otilde Ouml times Oslash Ugrave Uacute Ucirc Uuml Yacute THORN szlig agrave aacute acirc atilde auml aring aelig ccedil egrave eacute ecirc euml igrave iacute icirc iuml eth ntilde ograve oacute ocirc otilde ouml divide oslash ugrave uacute ucirc uuml yacute thorn yuml';

/**
 * The position of a name in `latin` gives its code: "nbsp" is at 0 and becomes 160, "iexcl" at 1
 * becomes 161. A missing or misplaced name would shift the ones after it.
 */
const named = new Map([
  ...latin.split(' ').map((name, index) => [name, String.fromCharCode(160 + index)] as const),
  ...Object.entries({
    amp: '&',
    lt: '<',
    gt: '>',
    quot: '"',
    apos: "'",
    ndash: '–',
    mdash: '—',
    lsquo: '‘',
    rsquo: '’',
    sbquo: '‚',
    ldquo: '“',
    rdquo: '”',
    bdquo: '„',
    lsaquo: '‹',
    rsaquo: '›',
    bull: '•',
    hellip: '…',
    prime: '′',
    Prime: '″',
    dagger: '†',
    Dagger: '‡',
    permil: '‰',
    euro: '€',
    trade: '™',
    OElig: 'Œ',
    oelig: 'œ',
    Scaron: 'Š',
    scaron: 'š',
    Yuml: 'Ÿ',
    ensp: '\u2002',
    emsp: '\u2003',
    thinsp: '\u2009',
    zwnj: '\u200c',
    zwj: '\u200d',
    larr: '←',
    uarr: '↑',
    rarr: '→',
    darr: '↓',
    minus: '−',
    infin: '∞',
    asymp: '≈',
    ne: '≠',
    le: '≤',
    ge: '≥',
    hearts: '♥',
  }),
]);

/** The characters that old Windows programs mean by the numbers 128 to 159. */
const windows = '€\u0081‚ƒ„…†‡ˆ‰Š‹Œ\u008dŽ\u008f\u0090‘’“”•–—˜™š›œ\u009džŸ';

/** Returns for example "Ben & Co's" for "Ben &amp; Co&#39;s". Unknown names stay as they are. */
export const decodeHtml = (text?: string | null) =>
  textOf(text).replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (reference, decimal, hex, name) => {
    // The pattern ignores case but the map doesn't, because "dagger" and "Dagger" differ. So
    // "&AMP;" stays as it is.
    if (name) return named.get(name) ?? reference;
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    // `String.fromCodePoint` throws a RangeError above this limit.
    if (code > 0x10ffff) return reference;
    // For 150 the index is 22, which gives "–". Codes outside 128 to 159 find nothing in the
    // string and are used directly.
    return windows[code - 128] ?? String.fromCodePoint(code);
  });
