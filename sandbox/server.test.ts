/** @jest-environment node */
import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { readEdition } from '../editions/readEdition';
import { type Sandbox, startSandbox } from './server';
import { openPhone } from './testPhone';

const dist = mkdtempSync(join(tmpdir(), 'dist-'));
// The sandbox takes its page from this folder, so a minimal one stands in for a build.
writeFileSync(join(dist, 'index.html'), '<html><head><title>x</title></head></html>');

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox({ port: 0, dist });
});

afterAll(() => {
  sandbox.close();
  rmSync(dist, { recursive: true });
});

/** Sends a request without a token. */
async function send(method: string, path: string, params?: object) {
  // Without `params` the body stays empty. A dropped connection raises an error on the request,
  // which makes `once` reject.
  const call = request(sandbox.address + path, { method }).end(JSON.stringify(params));
  const [response] = await once(call, 'response');
  return { status: response.statusCode, body: await text(response) };
}

const get = (path: string) => send('GET', path);

test('a fault only affects its route, and ends after the given number of requests', async () => {
  const fault = { method: 'GET', path: '/programs/*' };
  const busy = { status: 503, body: '<busy>' };
  // Each of these two faults answers one request, so the third request below reaches the drop. The
  // 500 is for another device and doesn't show up.
  await send('POST', '/sandbox/faults', { ...fault, ...busy, times: 1 });
  await send('POST', '/sandbox/faults', { ...fault, ...busy, done: true, times: 1 });
  await send('POST', '/sandbox/faults', { ...fault, status: 500, device_id: 'another' });
  await send('POST', '/sandbox/faults', { ...fault, drop: true });

  const config = '/programs/gleam-play/config/runtime.json?api_key=key';
  expect(await get(config)).toEqual(busy);
  expect(await get(config)).toEqual(busy);
  await expect(get(config)).rejects.toThrow();
  expect(await get('/gleam-play.json')).toMatchObject({ status: 200 });

  // Faults belong to the whole sandbox, so they are removed for the tests that follow.
  await send('DELETE', '/sandbox/faults');
  expect(await get(config)).toMatchObject({ status: 200 });
});

test('an unknown path and a missing token have different statuses', async () => {
  // The log is emptied first, because the comparison covers all entries. Requests to `/sandbox`
  // itself are not stored.
  await send('DELETE', '/sandbox/requests');
  expect(await get('/api/v9/nothing?a[b]=1')).toMatchObject({ status: 404 });
  // The double slash is reduced to one before routing, so the log shows the plain path.
  expect(await get('//api/v3/member/pii.json')).toMatchObject({ status: 401 });
  expect(JSON.parse((await get('/sandbox/requests')).body)).toEqual([
    { method: 'GET', path: '/api/v9/nothing', params: { a: { b: '1' } }, status: 404 },
    { method: 'GET', path: '/api/v3/member/pii.json', params: {}, status: 401 },
  ]);
});

test("a service refuses another service's API key", async () => {
  const { api_key, orbexa_api_key, orbexa_staging_api_key } = readEdition().build;
  // The device is the same in each request, so the status depends on the path and the key.
  const ask = async (path: string, key: unknown) =>
    (await get(`${path}?device_id=a&api_key=${key}`)).status;
  expect(await ask('/orbexa/api/v2/offers.json', api_key)).toBe(401);
  expect(await ask('/api/v2/gift_cards', orbexa_api_key)).toBe(401);
  expect(await ask('/api/v2/gift_cards', api_key)).toBe(200);
  expect(await ask('/staging/orbexa/api/v2/offers.json', orbexa_staging_api_key)).toBe(200);
  expect(await ask('/staging/orbexa/api/v2/offers.json', orbexa_api_key)).toBe(401);
});

test('the staging servers have their own members and tokens', async () => {
  const phone = await openPhone(sandbox, 'settled');
  const record = '/api/v2/member/attributes.json';
  expect(await phone.get(`/staging${record}`)).toMatchObject({ status: 'unauthorized' });
  const there = await phone.post('/staging/api/v3/login/adid');
  expect(there.id).not.toBe(phone.member.record.id);
  // The phone goes on with its first token, which staging still doesn't know after the sign-in
  // there.
  expect(await phone.get(`/staging${record}`)).toMatchObject({ status: 'unauthorized' });
});

test('after a day has passed, all dates are one day older on the phone', async () => {
  const phone = await openPhone(sandbox);
  await phone.post('/rewards', { points: 300 });
  const [earned] = await phone.get('/member/reward_history.json');
  await phone.control('end-day');

  expect(await phone.get('/api/v2/member/attributes.json')).toMatchObject({
    points: 300,
    daily_points: 0,
    account_age: 1,
  });
  // The reward keeps its date on the phone while the account has aged, so it now lies one day
  // back.
  expect(await phone.get('/member/reward_history.json')).toEqual([earned]);
  await phone.post('/rewards', { points: 200 });
  // The new day comes first, with 200 points, before the 300 points of the ended day.
  expect(Object.values(await phone.get('/member/daily_points_history.json'))).toEqual([200, 300]);
});

test('after a restart of the servers, an open app keeps its member and token', async () => {
  const phone = await openPhone(sandbox, 'settled');
  const { guid, player_id } = phone.member.record;
  sandbox.close();
  // The port must be the same, as the phone keeps its address. The new world has no tokens, so
  // `Call.member` has to accept the old one by the device. Replacing `sandbox` lets `afterAll`
  // close the new servers.
  sandbox = await startSandbox({ port: Number(new URL(sandbox.address).port), dist });
  const member = await phone.get('/api/v2/member/attributes.json');
  expect(member).toMatchObject({ guid, player_id, phone_verification_status: 'verified' });
});

test('the page contains the requested edition', async () => {
  const { body } = await get('/?edition=harbor-city-hockey');
  // If the page has no such script, parsing the empty text throws and the test fails.
  const [, document = ''] = body.match(/type="application\/json">(.*?)<\/script>/) ?? [];
  const { build } = JSON.parse(document);
  expect(build.program_id).toBe('harbor-city-hockey');
  expect(build.local_remotes.sevrin.api).toBe(sandbox.address);
  expect(await get('/?edition=../package')).toMatchObject({ status: 404 });
});

test('invalid requests do not stop the servers', async () => {
  const phone = await openPhone(sandbox);
  // A handshake by hand gives access to the raw socket, on which bytes that are no valid frame can
  // be written.
  const headers = {
    Connection: 'Upgrade',
    Upgrade: 'websocket',
    'Sec-WebSocket-Key': 'dGhlIHNhbXBsZSBub25jZQ==',
    'Sec-WebSocket-Version': '13',
  };
  const upgrade = request(`${sandbox.address}/realtime/app/key`, { headers }).end();
  const [, socket] = await once(upgrade, 'upgrade');
  // An invalid frame.
  socket.on('error', () => {}).write(Buffer.from([0xff, 0xff, 1, 2, 3]));
  await once(socket, 'data');
  socket.destroy();

  // This is valid JSON but no record, which `readParams` refuses with 400.
  const rubbish = request(`${sandbox.address}/rewards`, { method: 'POST' }).end('null');
  const [{ statusCode }] = await once(rubbish, 'response');
  expect(statusCode).toBe(400);
  // This time is too far from the server's clock, so `Call` ignores it and the member is answered
  // as usual.
  expect(await phone.get('/api/v2/member/attributes.json?device_time=1e20')).toHaveProperty('id');
});
