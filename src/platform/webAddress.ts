/**
 * Phones refuse what lies behind plain HTTP, and sites that are still linked that way have long had both.
 * An address with a port is a local server's.
 */
export const secured = (address = '') =>
  String(address).replace(/^http:(?=\/\/[^/?#:]+([/?#]|$))/i, 'https:');

/**
 * Throws for what an advertiser may not have the app load. Android's network layer answers the host
 * "filesystem.local" with the phone's own files, and takes wide letters for plain ones.
 */
export function refuseFiles(address: string) {
  const { protocol, hostname } = new URL(address);
  const isOfWeb = /^https?:$/.test(protocol) && /^[!-~]+$/.test(hostname);
  if (!isOfWeb || hostname.startsWith('filesystem.local')) {
    throw new Error('This is no address of the web');
  }
}
