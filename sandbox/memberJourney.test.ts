/** @jest-environment node */
import Pusher from 'pusher-js';
import { type Sandbox, startSandbox } from './server';
import { openPhone } from './testPhone';

/**
 * One server runs for all tests here, so its state carries over from test to test. Each test opens
 * its own phone and checks that member.
 */
let sandbox: Sandbox;

beforeAll(async () => {
  // Port 0 lets the system pick a free port, so the real one has to be read from
  // `sandbox.address`.
  sandbox = await startSandbox({ port: 0 });
});

afterAll(() => sandbox.close());

const MEMBER = '/api/v2/member/attributes.json';

// The steps build on one another: the points collected in the first half pay for the order, and
// the order is what gets fulfilled and claimed at the end. Moving a step changes the balances
// expected after it.
test('a new member comes from the first start to the code of a gift card', async () => {
  const { member, get, post, put, control } = await openPhone(sandbox);
  const { player_id } = member.record;
  expect(await get(MEMBER)).toMatchObject({
    points: 0,
    phone_verification_status: 'no_phone_number',
  });

  // An app is found, installed and used.
  const { result: offers } = await get('/orbexa/api/v2/offers.json');
  const [offer] = offers;
  const click = await post(`/orbexa/api/v1/offers/${offer.id}/click.json`);
  expect(click.destination).toBe(`market://details?id=${offer.app.android_package_name}`);
  const { result: app } = await post('/orbexa/api/v1/installed_apps.json', { offer_id: offer.id });
  // This is a function because the list is read again after the actions. So are `needed` and
  // `cards` below.
  const installs = () => get('/gateway/api/v2/installed_apps.json');
  expect(await installs()).toMatchObject({ active: [{ id: app.id, step_count: 0 }], inactive: [] });

  const { points: before } = await get(MEMBER);
  // The app claims 999,999 points for the step. The balance expected below grows by `daily_points`
  // of the installed app instead, so the claim must have no effect.
  const step = {
    action_type: 'step',
    offer_id: offer.id,
    installed_app_id: app.id,
    points: 999_999,
  };
  await post('/orbexa/api/v1/app_sessions.json', {
    installed_app_id: app.id,
    target_duration: 180,
  });
  // Both reports are past the target of 180, at 190 and 220. Only one step may count and be paid,
  // while the usage still moves on to 220.
  await post('/orbexa/api/v2/actions.json', { action_params: { ...step, total_usage: 190 } });
  await post('/orbexa/api/v2/actions.json', { action_params: { ...step, total_usage: 220 } });
  expect((await installs()).active[0]).toMatchObject({ step_count: 1, total_usage: 220 });
  const { result: today } = await get('/orbexa/api/v1/actions/today.json');
  expect(today).toMatchObject({ installs: [{ id: app.id }], actions: [{ offer_id: offer.id }] });
  const balance = before + app.daily_points;
  // The two numbers are equal because the member began with 0 points and earned everything today.
  expect(await get(MEMBER)).toMatchObject({ points: balance, daily_points: balance });

  // The app grants a bonus by itself. The server pays it only once.
  const bonus = { points: 1000, notes: 'Enabled push permissions', exp: 'never' };
  const rewarded = { status: 'success', balance: balance + 1000 };
  expect(await post('/rewards', bonus)).toMatchObject(rewarded);
  expect((await post('/rewards', bonus)).status).not.toBe('success');
  // This covers the price of the gift card below. The balance is now `balance` + 1000 + 45,000.
  await post('/rewards', { points: 45_000 });

  // A prize becomes the goal and is still there after a restart.
  const [card] = await get('/api/v2/gift_cards', { scope: 'giftcards' });
  const variant = card.cards.find(({ price }: { price: number }) => price === 5);
  await post('/member/update.json', { member: { prize_id: card.id, prize_variant: variant } });
  expect(await get(MEMBER)).toMatchObject({ prize_id: card.id, prize_variant: variant });

  // Name, phone and terms come before the order.
  await put('/api/v2/members/pii.json', {
    member: { first_name: 'Ada', last_name: 'Byron', points: 1_000_000 },
  });
  await post('/api/v1/phone_numbers', { phone_number: '6025551234' });
  expect((await get(MEMBER)).phone_verification_status).toBe('unverified_phone_number');
  // The same code confirms a number here and verifies it again in the test of claimed orders.
  const code = { phone_number: '6025551234', confirmation_code: '123456' };
  const confirmed = await post('/api/v3/phone_numbers/confirm', code);
  expect(confirmed.meta).toMatchObject({ success: true, phone_verification_status: 'verified' });
  expect(await get('/api/v3/member/pii.json')).toMatchObject({
    first_name: 'Ada',
    confirmed_phone_number: '6025551234',
  });
  const needed = () => get('/api/v1/terms_of_use_agreements/needed', { player_id });
  expect(await needed()).toEqual({ needed: true });
  const terms = await get('/api/v1/terms_of_use_versions/latest');
  await post('/api/v1/terms_of_use_agreements', {
    terms_of_use_agreement: { terms_of_use_version_id: terms.id },
  });
  expect(await needed()).toEqual({ needed: false });

  // The order is paid once, at the server's own price.
  const redemption = { gift_card_id: card.id, points: 1, data: variant };
  const order = await post('/api/v3/redemptions', { redemption });
  // The request offered 1 point, but 45,000 are charged.
  expect(order).toMatchObject({ message: null, points: 45_000, status_cd: 2 });
  // What is left is `balance` + 1000, which has to be below 45,000 for this refusal.
  expect((await post('/api/v3/redemptions', { redemption })).error).toMatch('enough points');
  // This also shows that the 1,000,000 points sent along with the name were ignored, and that the
  // refused order was not counted.
  expect(await get(MEMBER)).toMatchObject({ points: balance + 1000, redemption_count: 1 });

  // It is fulfilled and claimed.
  const cards = (kind: string) => get(`/api/v1/giftcards/${kind}.json`, { player_id });
  // A paid order is no card yet: the list stays empty until the control fulfils the order.
  expect(await cards('unclaimed')).toEqual([]);
  await control('fulfil');
  expect(await cards('unclaimed')).toMatchObject([{ amount: '5.0', redemption: { id: order.id } }]);
  await post('/api/v1/giftcards/claim.json', { player_id });
  expect(await cards('unclaimed')).toEqual([]);
  expect(await cards('claimed')).toMatchObject([
    { redemption: { id: order.id, gift_card_token: expect.any(String) } },
  ]);
});

test('a cancelled order gives its points back, once, and nothing is earned by it', async () => {
  const { member, get, post } = await openPhone(sandbox, 'settled');
  // A settled member starts with 61,250 points, the sum of the history. The number is kept here
  // because `member.record` changes with the server: the order takes it to 16,250 without another
  // request.
  const before = member.record.points;
  const redemption = { gift_card_id: 75028, data: { price: 5, sku: 'U100528' } };
  const order = await post('/api/v3/redemptions', { redemption });
  expect(member.record.points).toBe(before - 45_000);
  const cancelled = { redemption: { ...order, status: 'Cancelled', status_cd: 6 } };
  await post('/redemptions.json', cancelled);
  // A second refund would lift the balance to 106,250, which the last check rules out.
  expect((await post('/redemptions.json', cancelled)).error).toBeDefined();
  // The history of a settled member ends yesterday, so 0 shows that returned points don't count as
  // earned today.
  expect(await get(MEMBER)).toMatchObject({ points: before, daily_points: 0 });
});

test('an order that was claimed does not wait any more', async () => {
  const { get, post, control } = await openPhone(sandbox, 'settled');
  // Orders are only listed after the number has been verified again, even for a member whose phone
  // is already verified.
  expect(await get('/api/v3/redemptions.json')).toEqual({ status: 'unauthorized' });
  await post('/api/v3/phone_numbers/reverify', { verification_code: '123456' });
  const claimed = await get('/api/v3/redemptions.json');
  // The two entries match the `redemption_count` of 2 that a settled member starts with.
  expect(claimed).toMatchObject([{ editable: false }, { editable: false }]);
  expect(await control('fulfil')).toEqual({ error: 'no order is waiting' });
  expect(await get('/api/v3/redemptions.json')).toEqual(claimed);
});

test('after five years there are hundreds of everything', async () => {
  const { member, get } = await openPhone(sandbox, 'years');
  const { active } = await get('/gateway/api/v2/installed_apps.json');
  const { installs: friends } = await get('/api/v3/players/recruits.json');
  expect([active.length, friends]).toEqual([300, 300]);
  const days = await get('/member/daily_points_history.json');
  // The history has one entry for each of the last 1800 days, and each day becomes a key of its
  // own.
  expect(Object.keys(days)).toHaveLength(1800);
  const cards = await get('/api/v1/giftcards/claimed.json', { player_id: member.record.player_id });
  expect(cards).toHaveLength(400);
  const { messages } = await get('/messaging/api/v1/messages.json', { page: 75 });
  expect(messages).toHaveLength(20);
});

test('a purchase before the first reward pays for a second one', async () => {
  const { member, get, post } = await openPhone(sandbox);
  const { result: app } = await post('/orbexa/api/v1/installed_apps.json', { offer_id: 2104 });
  // The bonus is found by the price in its title, so the test doesn't depend on its ID.
  const pack = app.bonuses.find(({ title }: { title: string }) => title.includes('$4.99'));
  const bought = { installed_app_id: app.id, offer_bonus_id: pack.offer_bonus_id };
  await post('/orbexa/api/v1/installed_apps/manual_complete_bonus', bought);
  expect(await get(MEMBER)).toMatchObject({ elite: true });

  // Tops the balance up to exactly 45,000, whatever the purchase has paid, so that the member can
  // afford one order and no more.
  sandbox.world.credit(member, 45_000 - member.record.points, 'A gift');
  const order = () => post('/api/v3/redemptions', { redemption: { gift_card_id: 75028 } });
  await order();
  // The price of the first order is made up for by another 45,000 points, so the balance is
  // unchanged. The second order has no such balance to it and ends at 0.
  expect(member.record.points).toBe(45_000);
  await order();
  expect(member.record.points).toBe(0);
});

test('the app hears of its points over the realtime connection', async () => {
  const { member, post } = await openPhone(sandbox, 'settled');
  const { hostname, port } = new URL(sandbox.address);
  const pusher = new Pusher('local', {
    cluster: 'local',
    wsHost: hostname,
    wsPort: Number(port),
    wsPath: '/realtime',
    forceTLS: false,
    enabledTransports: ['ws'],
  });
  const channel = pusher.subscribe(member.record.guid);
  // An event that is sent before the subscription stands would not reach this client.
  await new Promise((resolve) => channel.bind('pusher:subscription_succeeded', resolve));
  // The handler is bound before the reward is posted, and the promise is awaited only afterwards.
  // Awaiting it here would wait forever.
  const heard = new Promise((resolve) => channel.bind('reward', resolve));
  await post('/rewards', { points: 250 });
  expect(await heard).toEqual({ balance: member.record.points, daily_points: 250 });
  // An open connection could keep the server or the test process from ending.
  pusher.disconnect();
});
