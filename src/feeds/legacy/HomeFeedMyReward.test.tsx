/*
 * Tests the tile with the chosen reward against simulated servers. The first test runs for two
 * tiles, the older one and MyRewardTile, and checks which card an order gets. The second follows
 * the older tile from the choice of rewards to a chosen one that has not loaded.
 */
import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import type { PrizeRecord } from '../../rewards/records';
import { MyRewardTile } from '../../tiles/MyRewardTile';
import { HomeFeedMyReward } from './HomeFeedMyReward';

const catalogue = 'GET /api/v2/gift_cards';
/**
 * Both cards cost 45,000 points and the member below has 50,000, enough for either. Only the id
 * tells the two orders apart.
 */
const books: PrizeRecord = { id: 7, name: 'Books', template: 'giftcard', points: 45_000 };
const pizza: PrizeRecord = { id: 8, name: 'Pizza', template: 'giftcard', points: 45_000 };

// Lib is shared by the tests of this file, so the program, the member and the current prize are
// set again before each one.
beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Lib.Program.current = { id: 41, slug: 'harbor-city-hockey', sports_team_id: 7 };
  Lib.Member.set({ id: 1, player_id: 11, points: 50_000, redemption_count: 1, features: [] });
  Lib.Prize.current = null;
  servers.answer('GET /api/v3/member/pii.json', { first_name: 'Anna', email: 'a@b' });
});

test.each([
  ['older home', HomeFeedMyReward, 'Redeem my Reward'],
  ['rewards room', MyRewardTile, 'Redeem My Reward'],
])(
  'the tile of the %s orders the card that it shows, not one of an earlier order',
  async (_home, Tile, button) => {
    const goto = jest.spyOn(Lib.Router, 'goto').mockReturnValue(undefined);
    // Leaves an order for the books behind before the pizza becomes the current prize. The tile
    // has to replace that order.
    await Lib.Redemption.start(books);
    Lib.Prize.current = pizza;
    await showScreen(<Tile />);
    await press(button);
    expect(goto).toHaveBeenCalledWith('redemption/flow');
    // The id must be 8, not the 7 of the order started first.
    expect(await Lib.Redemption.open()).toMatchObject({ gift_card_id: pizza.id });
    goto.mockRestore();
  },
);

test('the older home offers gift cards while gear cannot be delivered, and no numbers before a reward has loaded', async () => {
  servers.answer(catalogue, [books]);
  await showScreen(<HomeFeedMyReward />);
  await act(answered);
  expect(servers.received(catalogue).map(({ params }) => params.scope)).toEqual(['giftcards']);
  // Prize 8 is not in the catalogue, which was answered with the books alone. The choice must
  // disappear, and no text with points may take its place.
  await act(async () => Lib.Member.set({ ...Lib.Member.current, prize_id: 8 }));
  expect(screen.queryByText('Choose your Reward')).toBeNull();
  expect(screen.queryByText(/points/)).toBeNull();
});
