import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { clipboard } from '../../platform/clipboard';
import { links } from '../../platform/links';
import { ClaimGiftCardsTile } from '../../tiles/ClaimGiftCardsTile';
import type { RedemptionRecord } from '../records';
import { GiftCardsList } from './GiftCardsList';
import { RedemptionDetail } from './RedemptionDetail';
import { Redemptions } from './Redemptions';

const list = 'GET /api/v3/redemptions.json';
const cards = 'GET /api/v1/giftcards/claimed.json';
const claim = 'POST /api/v1/giftcards/claim.json';

const coffee: RedemptionRecord = {
  id: 5,
  prize: { id: 7, name: 'Caf&eacute;', image: 'https://example.com/coffee.png' },
  prize_type: 'Giftcard',
  points: 45_000,
  created_at: new Date(2026, 2, 1, 12).toISOString(),
  updated_at: '2026-03-02T20:00:00Z',
};
const ready = { ...coffee, status_cd: 22 };

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Lib.Program.current = { slug: 'gleam-play' };
  replaceServices({
    Event: { track: jest.fn() },
    Router: { goto: jest.fn(), getNavStack: () => [] },
    Modals: { text: jest.fn(), alert: jest.fn() },
  });
});

async function show(view: React.ReactElement) {
  await showScreen(view);
  await act(answered);
}

test.each([
  ['no orders', [], /You haven't earned any rewards/],
  ['an error', { error: 'Oops' }, /did not load/],
  ['null', null, /did not load/],
])('My Redemptions after a response with %s', async (_case, body, text) => {
  servers.answer(list, body);
  await show(<Redemptions />);
  expect(screen.getByText(text)).toBeVisible();
});

test('an order shows its price and opens its details', async () => {
  const claimed = { ...coffee, gift_card_token: 'C-1' };
  servers.answer(list, [null, { id: 4 }, claimed]);
  await show(<Redemptions />);
  expect(screen.getByText('Café')).toBeVisible();
  expect(screen.getByText('03/01/2026 for -45,000 points')).toBeVisible();
  await press('View Giftcard');
  expect(Lib.Event.track).toHaveBeenCalledWith('view_giftcard', { redemption_id: 5 });
  expect(Lib.Router.goto).toHaveBeenCalledWith('redemption', { redemption: claimed });
});

const gear = { ...coffee, prize_type: 'Gear' } as const;
const cardTime = 'Please allow 7 - 14 days to process the giftcard.';
const gearTime = 'Please allow 15 days to process the gear reward.';

test.each<[string, RedemptionRecord, string[], string[]]>([
  ['a card in process', { ...coffee, status_cd: 10 }, [cardTime], ['Claim Now', 'Edit']],
  ['a delivered card', { ...coffee, status_cd: 2, fulfilled_at: 'x' }, ['Status'], [cardTime]],
  ['a card that is ready', ready, ['Claim Now'], [cardTime]],
  [
    'gear on its way',
    { ...gear, status_cd: 2, shipping_info: 'Ground' },
    [`${gearTime}\nPlease allow 5 days for your reward to ship.`],
    [],
  ],
  ['gear in a size', { ...gear, size: 'L', data: { sku: 'F1' } }, ['Size: L'], []],
  ['shipped gear', { ...gear, status_cd: 13, tracking: '1Z' }, ['Shipping Info'], [gearTime]],
  ['an open order', { ...gear, editable: true }, ['Cancel', 'Edit'], []],
  ['an order that went on', { ...gear, editable: true, status_cd: 12 }, ['Cancel'], ['Edit']],
  [
    'a sweepstakes',
    { ...coffee, prize_type: 'Sweepstakes', editable: true },
    ['One entry to win this prize!', 'Edit'],
    ['Status', 'Cancel'],
  ],
  ['an order without anything', {}, ['Status'], ['Cancel', 'Edit', 'Claim Code']],
])('the details of %s', async (_case, order, shown, missing) => {
  await show(<RedemptionDetail redemption={order} />);
  for (const text of shown) expect(screen.getByText(text)).toBeVisible();
  for (const text of missing) expect(screen.queryByText(text)).toBeNull();
});

test('a failed claim can be repeated, and then the code shows', async () => {
  servers.answer(list, [ready]);
  await show(<RedemptionDetail redemption={ready} />);
  servers.answer(claim, { error: 'Later' });
  await press('Claim Now');
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(1);

  servers.answer(claim, []);
  servers.answer(list, [{ ...coffee, gift_card_token: 'C-1', updated_at: '2026-03-03T20:00:00Z' }]);
  await press('Claim Now');
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(1);
  expect(screen.getByText('C-1')).toBeVisible();
});

test('the tile shows the code of a card that was claimed in the details', async () => {
  Lib.JWT.setAuthorizedStatus({ id: 1 });
  servers.answer('GET /api/v1/giftcards/unclaimed.json', []);
  servers.answer(cards, []);
  await show(
    <>
      <ClaimGiftCardsTile />
      <RedemptionDetail redemption={ready} />
    </>,
  );
  const redemption = { id: 5, gift_card_token: 'C-1', fulfilled_at: new Date().toISOString() };
  servers.answer(claim, []);
  servers.answer(cards, [{ id: 1, redemption }]);
  await press('Claim Now');
  expect(screen.getByText('C-1')).toBeVisible();
});

test('an older record in the list does not replace the order on the screen', async () => {
  servers.answer(list, [{ ...ready, updated_at: '2026-03-01T20:00:00Z' }]);
  await show(<RedemptionDetail redemption={{ ...coffee, gift_card_token: 'C-1' }} />);
  expect(screen.getByText('C-1')).toBeVisible();
});

test('the code of a claimed card can be copied, and its link opens', async () => {
  const redemption = { ...coffee, gift_card_token: 'C-1', gift_card_url: 'cards.example/1' };
  servers.answer(cards, [{ id: 1 }, { id: 2, amount: 25.75, redemption }]);
  const copy = jest
    .spyOn(clipboard, 'copy')
    .mockRejectedValueOnce(new Error('No'))
    .mockResolvedValue();
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  await show(<GiftCardsList />);
  expect(screen.getAllByText(/^\$/)).toHaveLength(1);
  expect(screen.getByText('$25 - Café')).toBeVisible();

  await press('Copy Claim Code');
  expect(Lib.Modals.text).toHaveBeenLastCalledWith(expect.stringContaining('could not'));
  await press('Copy Claim Code');
  expect(copy).toHaveBeenLastCalledWith('C-1');
  expect(Lib.Modals.text).toHaveBeenLastCalledWith(expect.stringContaining('C-1 has been copied'));
  await press('cards.example/1');
  expect(open).toHaveBeenCalledWith('http://cards.example/1');
});
