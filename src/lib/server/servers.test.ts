import { servers } from '../../../test/servers';
import { answered, startServices } from '../../../test/services';

const staging = 'https://staging.example/staging';
const record = 'api/v2/member/attributes.json';
const signin = 'POST /staging/api/v3/login/adid';
const anna = { id: 1, player_id: 11, guid: 'anna', developer: true, features: [] };
const bert = { id: 2, player_id: 22, guid: 'bert', developer: false, features: [] };

async function start() {
  jest.useFakeTimers();
  servers.answer(signin, { ...bert, jwt: 'token of staging' });
  servers.answer(`GET /staging/${record}`, bert);
  servers.answer(`GET /${record}`, anna);
  const { Lib } = startServices({
    sevrin_staging_host: staging,
    trusted_addresses: ['192.0.2.1'],
    address_echo_url: 'https://echo.example/echo',
  });
  const { switchServer } = require('./servers') as typeof import('./servers');
  Lib.Member.set({ ...anna });
  Lib.JWT.set('token of production');
  return { Lib, switchServer };
}

test('when developers switch the main API, they get the account of their device there', async () => {
  const { Lib, switchServer } = await start();
  switchServer('sevrinHost', staging);
  await answered();
  expect(Lib.Member.current.guid).toBe('bert');
  expect(Lib.Member.isDeveloper()).toBe(true);
  expect(servers.received(signin)).toMatchObject([{ token: '' }]);

  switchServer('sevrinHost', '');
  await answered();
  expect(Lib.Member.current.guid).toBe('anna');
  expect(servers.received(`GET /${record}`)).toMatchObject([{ token: 'token of production' }]);
});

test('when developers switch a side service, the account stays the same', async () => {
  const { Lib, switchServer } = await start();
  switchServer('gatewayHost', `${staging}/gateway`);
  await answered();
  expect(Lib.Member.current.guid).toBe('anna');
  Lib.Orbexa.Install.remote.get('/apps');
  expect(servers.received('GET /staging/gateway/api/apps')[0]?.token).toBe('token of staging');
});

test('developers stay on staging until their public address is known', async () => {
  const { Lib, switchServer } = await start();
  const { checkSwitchedServers } =
    require('../../account/developers') as typeof import('../../account/developers');
  servers.answer(`GET /${record}`, { ...anna, developer: false });
  switchServer('sevrinHost', staging);
  await answered();
  checkSwitchedServers();
  await answered();
  expect(Lib.Member.current.guid).toBe('bert');

  servers.answer('GET /echo', '203.0.113.1');
  await jest.advanceTimersByTimeAsync(30_000);
  expect(Lib.Member.current.guid).toBe('anna');
});
