/** @jest-environment node */
import { type Sandbox, startSandbox } from '../server';
import { openPhone, type TestPhone } from '../testPhone';
import { DAY } from '../time';

const MESSAGES = '/messaging/api/v1/messages';

let sandbox: Sandbox;
let phone: TestPhone;

beforeEach(async () => {
  sandbox = await startSandbox({ port: 0, dist: '' });
  phone = await openPhone(sandbox);
});
afterEach(() => sandbox.close());

const inbox = () => phone.get(`${MESSAGES}.json`, { page: 1 });

test('a message is shown, viewed and completed', async () => {
  expect(await inbox()).toEqual({ messages: [], badge: 0 });
  const send = jest.spyOn(sandbox.world.realtime, 'send');
  const { id } = await phone.control('send-message', { name: 'Game Ended' });
  const { guid } = phone.member.record;
  expect(send).toHaveBeenCalledWith(guid, 'message', expect.objectContaining({ id }));
  expect(await inbox()).toMatchObject({ messages: [{ id, viewed_at: null }], badge: 1 });

  expect(await phone.get(`${MESSAGES}/${id}/viewed.json`)).toEqual({ badge: 0 });
  const completed = () =>
    phone.put(`${MESSAGES}/${id}.json`, { id, completed_at: new Date().toISOString() });
  await completed();
  await completed();
  const message = await phone.get(`${MESSAGES}/${id}.json`);
  expect([message.viewed_at, message.completed_at]).toEqual([
    expect.any(String),
    expect.any(String),
  ]);
  const echoes = send.mock.calls.filter(
    ([channel, event]) => channel === guid && event === 'message_complete',
  );
  expect(echoes).toHaveLength(1);
});

test('a phone receives push messages for its latest member only', async () => {
  const send = jest.spyOn(sandbox.world.realtime, 'send');
  const pushed = () => send.mock.calls.filter(([, event]) => event === 'push');
  const register = ({ post }: TestPhone) =>
    post('/messaging/api/v1/push_registrations.json', { push_registration_id: 'token' });
  const next = await openPhone(sandbox);

  await register(phone);
  await phone.control('send-message', { name: 'Sticker Ready' });
  expect(pushed()).toEqual([
    ['phone-token', 'push', expect.objectContaining({ title: 'Sticker Ready' })],
  ]);
  await register(next);
  await phone.control('send-message', { name: 'Sticker Ready' });
  expect(pushed()).toHaveLength(1);
  await next.control('send-message', { name: 'Sticker Ready' });
  expect(pushed()).toHaveLength(2);
});

test('opening a message pays only once', async () => {
  const view = { points: 50, notes: 'Viewed Message: Final Score!', exp: 'never' };
  expect(await phone.post('/rewards', view)).toMatchObject({ status: 'success', balance: 50 });
  await phone.post('/rewards', view);
  expect(phone.member.record.points).toBe(50);
});

test('a scheduled message arrives at its time', async () => {
  const tomorrow = new Date(Date.now() + DAY).toISOString();
  await phone.post(`${MESSAGES}.json`, { name: 'Sticker Ready', send_at: tomorrow });
  expect((await inbox()).messages).toEqual([]);
  expect(await phone.get(`${MESSAGES}/where.json`)).toEqual([]);
  sandbox.world.passTime(phone.member, DAY);
  expect((await inbox()).messages).toMatchObject([{ title: 'Your sticker is ready!' }]);
});

test('a bonus pays for each new app, and its message shows the progress', async () => {
  await phone.control('offer-bonus');
  const [bonus] = await phone.get('/messaging/api/v1/bonuses/available.json');
  for (const [index, offer_id] of [2101, 2102, 2103].entries()) {
    const { result } = await phone.post('/orbexa/api/v1/installed_apps.json', { offer_id });
    const before = phone.member.record.points;
    const opened = { installed_app: { opened_at: new Date().toISOString() } };
    await phone.put(`/orbexa/api/v1/installed_apps/${result.id}.json`, opened);
    await phone.put(`/orbexa/api/v1/installed_apps/${result.id}.json`, opened);
    expect(phone.member.record.points - before).toBe(bonus.points / 3);
    expect((await inbox()).messages).toMatchObject([{ bonus: { event_counter: index + 1 } }]);
  }
  expect(await phone.get('/messaging/api/v1/bonuses/available.json')).toEqual([]);
});
