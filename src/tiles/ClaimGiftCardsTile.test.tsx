import { act, screen } from '@testing-library/react-native';
import { press } from '../../test/press';
import { servers } from '../../test/servers';
import { answered } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { Trigger } from '../lib/Trigger';
import { ClaimGiftCardsTile } from './ClaimGiftCardsTile';

const route = '/api/v1/giftcards';
const card = (id: number, gift_card_token?: string, hoursAgo = 1) => ({
  amount: '5.0',
  redemption: {
    id,
    product_title: 'Corner Bean &amp; Co',
    gift_card_token,
    fulfilled_at: gift_card_token && new Date(Date.now() - hoursAgo * 3_600_000).toISOString(),
  },
});

async function open(ready: object[], claimed: object[] = [], isAuthorized = true) {
  servers.answer(`GET ${route}/unclaimed.json`, ready);
  servers.answer(`GET ${route}/claimed.json`, claimed);
  Lib.JWT.setAuthorizedStatus(isAuthorized ? { id: 1 } : { status: 'unauthorized' });
  await showScreen(<ClaimGiftCardsTile />);
  await act(answered);
}

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Member.set({ id: 1, player_id: 11, features: [] });
});

test.each([
  ['a refusal', { error: 'Later' }, 200],
  ['a failure', [], 500],
  ['nothing', null, 200],
])('the offer stays after %s', async (_case, body, status) => {
  const alert = jest.spyOn(Lib.Modals, 'alert').mockReset();
  await open([card(1)]);
  servers.answer(`POST ${route}/claim.json`, body, status);
  await press('Accept This Gift Card');
  expect(alert).toHaveBeenCalledTimes(1);
  screen.getByText('Your gift card is ready!');
});

test.each<[string, unknown]>([
  ['a list', [card(1, 'GC-1')]],
  ['a map', { 20001: card(1, 'GC-1') }],
  ['an empty response', null],
])(
  'a card that was accepted with %s shows its code, until the next one is ready',
  async (_form, body) => {
    await open([card(1)]);
    screen.getByText('$5 - Corner Bean & Co');
    servers.answer(`POST ${route}/claim.json`, body);
    servers.answer(`GET ${route}/unclaimed.json`, []);
    servers.answer(`GET ${route}/claimed.json`, [card(1, 'GC-1'), card(7, 'GC-7', 73)]);
    await press('Accept This Gift Card');
    screen.getByText("Here's your claim code!");
    screen.getByText('GC-1');
    expect(screen.queryByText('GC-7')).toBeNull();

    servers.answer(`GET ${route}/unclaimed.json`, [card(2), card(3)]);
    await act(async () => Trigger.fire('HomeRoom.focused'));
    await act(answered);
    screen.getByText('Accept These Gift Cards');
  },
);

test.each([
  [undefined, '14 days'],
  [new Date(2026, 6, 12, 9), '11 days'],
  [new Date(2026, 6, 2, 9), 'until tomorrow at 9:00 AM'],
])('a card that can be claimed until %s', async (claim_expires_at, time) => {
  jest.setSystemTime(new Date(2026, 6, 1, 15));
  await open([card(1), { ...card(2), claim_expires_at }]);
  screen.getByText(time);
});

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
const order = (id: number, days: number, fulfilled?: number) => ({
  id,
  created_at: daysAgo(days),
  fulfilled_at: fulfilled && daysAgo(fulfilled),
});

test.each<[string, boolean, (object[] | undefined)[]]>([
  ['one was fulfilled yesterday', true, [[order(3, 2), order(2, 9, 1)]]],
  ['it is on the next page', true, [[order(3, 2)], [order(2, 30, 1)]]],
  ['the next page does not come', true, [[order(3, 2)], undefined]],
  ['they are hidden', true, [[]]],
  ['all were fulfilled long ago', false, [[order(3, 50, 40)]]],
  ['the last page comes again and again', false, [[order(3, 9, 5)], [order(3, 9, 5)]]],
  ['there are no more of them', false, [[order(3, 9, 5)], []]],
])('when %s, the tile loads the claimed cards: %s', async (_case, isAsked, pages) => {
  const index = jest
    .spyOn(Lib.Redemption, 'index')
    .mockImplementation(async (page = 1) => pages[page - 1]);
  await open([], [card(1, 'GC-1')]);
  expect(index).toHaveBeenCalledTimes(pages.length);
  expect(servers.received(`GET ${route}/claimed.json`)).toHaveLength(isAsked ? 1 : 0);
  index.mockRestore();
});

test('members without a confirmed phone number see neither cards nor codes', async () => {
  await open([], [card(1, 'GC-1')], false);
  screen.getByText('Verify My Account');
  expect(screen.queryByText('GC-1')).toBeNull();
  await act(async () => Lib.JWT.setAuthorizedStatus({ id: 1 }));
  screen.getByText('GC-1');
});
