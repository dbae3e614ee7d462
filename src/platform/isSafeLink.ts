/** Returns false for links that contain a script or a page. Links may come from anywhere. */
export function isSafeLink(url: string) {
  // Browsers ignore white space inside a scheme.
  const scheme = url.replace(/[^!-~]/g, '').split(':')[0] ?? '';
  return !/^(javascript|data|vbscript)$/i.test(scheme);
}
