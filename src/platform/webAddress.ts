/**
 * Turns an HTTP address into HTTPS, as phones refuse plain HTTP. Addresses with a port belong to local
 * servers and stay as they are.
 */
export const secured = (address = '') =>
  String(address).replace(/^http:(?=\/\/[^/?#:]+([/?#]|$))/i, 'https:');

/**
 * Throws for addresses that an advertiser must not make the app load. Android's network layer serves the
 * phone's own files under the host "filesystem.local", and treats full-width letters like normal ones.
 */
export function refuseFiles(address: string) {
  const { protocol, hostname } = new URL(address);
  const isOfWeb = /^https?:$/.test(protocol) && /^[!-~]+$/.test(hostname);
  if (!isOfWeb || hostname.startsWith('filesystem.local')) {
    throw new Error('Not a web address');
  }
}
