/** False for links that bring their own script or page: many links come from outside. */
export function isSafeLink(url: string) {
  // Browsers skip blanks and line ends inside a scheme.
  const scheme = url.replace(/[^!-~]/g, '').split(':')[0] ?? '';
  return !/^(javascript|data|vbscript)$/i.test(scheme);
}
