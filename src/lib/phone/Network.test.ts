/*
 * Checks how the phone's reports become connection levels, which changes are announced, and which
 * public addresses count as trusted. The `Network` object is shared, so tests that depend on its
 * status or address set it first.
 */
import { connectivity } from '../../platform/connectivity';
import { Build } from '../edition/Build';
import { Lib } from '../Lib';
import { Network } from './Network';

const wait = () => new Promise((resolve) => setTimeout(resolve));

// The generation of mobile data wins over the type: `cellular` alone is slow, but with `4g` it is
// fast. A type that is not listed, such as `vpn`, is unknown.
test.each([
  ['none', undefined, 'none'],
  ['unknown', undefined, 'none'],
  ['wifi', undefined, 'fast'],
  ['cellular', undefined, 'slow'],
  ['cellular', '3g', 'slow'],
  ['cellular', '4g', 'fast'],
  ['vpn', undefined, 'unknown'],
])('%s %s is %s', (type, effectiveType, level) => {
  expect(Network.normalizedConnectionStatus({ type, effectiveType })).toBe(level);
});

test('reports when the connection is lost, back or worse, but no other change', () => {
  const reports: string[] = [];
  for (const hook of ['lostConnection', 'aquiredConnection', 'downgradedConnection'] as const) {
    jest.spyOn(Lib.Lifecycle, hook).mockImplementation(() => reports.push(hook));
  }
  Network.connectionStatus = 'unknown';
  // The levels go from unknown to fast, none, none, slow, fast and slow. Only fast to none, none
  // to slow and the last fast to slow are reported.
  for (const type of ['wifi', 'none', 'none', 'cellular', 'wifi', 'cellular']) {
    Network.onConnectivityChange({ type });
  }
  expect(reports).toEqual(['lostConnection', 'aquiredConnection', 'downgradedConnection']);
});

test('a phone that does not report its connection counts as connected', async () => {
  jest.spyOn(connectivity, 'state').mockRejectedValueOnce(new Error('unavailable'));
  Network.connectionStatus = 'unknown';
  // The failure is only logged, so the status stays "unknown".
  Network.checkConnection();
  await wait();
  expect(Network.connectionStatus).not.toBe('none');
});

describe('the public address', () => {
  const lookUp = async (url: string, status: number, text: string) => {
    // The trusted IPv6 entry has four groups, because an address is cut to its first four before
    // it is compared.
    Build.init({ address_echo_url: url, trusted_addresses: ['192.0.2.1', '2001:db8:0:1'] });
    // A failed lookup keeps the known address, so without this reset the cases that expect null
    // would see an earlier one.
    Network.ipAddress = null;
    const response = { ok: status === 200, status, text: async () => text } as Response;
    jest.spyOn(globalThis, 'fetch').mockResolvedValue(response);
    await Network.getPublicIPAddress();
    return [Network.ipAddress, Network.connectedToWhitelistedIP()];
  };

  test.each([
    ['https://echo.example.com', 200, '192.0.2.1\n', '192.0.2.1', true],
    ['https://echo.example.com', 200, '2001:db8:0:1:2:3:4:5\n', '2001:db8:0:1', true],
    ['https://echo.example.com', 200, '192.0.2.11', '192.0.2.11', false],
    ['https://echo.example.com', 503, '192.0.2.1', null, false],
    ['http://echo.example.com', 200, '192.0.2.1', null, false],
  ])('%s answers %i %j', async (url, status, text, address, trusted) => {
    expect(await lookUp(url, status, text)).toEqual([address, trusted]);
  });
});
