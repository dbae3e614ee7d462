import { act, render, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { FeaturedPrizes } from './FeaturedPrizes';

const catalogue = 'GET /api/v2/gift_cards';
const prizes = [1, 2, 3, 4, 5, 6, 7].map((id) => ({ id, name: `Prize ${id}`, earn_points: 1000 }));

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Lib.Member.set({ id: 1, player_id: 11, points: 0, features: [] });
  Trigger.fire('Member.replaced');
  servers.answer(catalogue, prizes);
});

const shown = () => screen.queryAllByText(/Prize \d/).map(({ props }) => props.children);

test('the route limits the number of prizes', async () => {
  render(<FeaturedPrizes limit="3" />);
  await act(answered);
  expect(shown()).toEqual(['Prize 1', 'Prize 2', 'Prize 3']);
  expect(servers.received(catalogue)).toMatchObject([
    { params: { scope: 'gear', order: 'redemption_count desc', limit: '3' } },
  ]);
});

test.each([
  ['its prizes', { prizes: prizes.slice(0, 2) }, 2],
  ['no prizes', {}, 6],
  ['an error', { error: 'Oops' }, 6],
])(
  'a collection is shown if it has prizes, otherwise the catalogue: the response has %s',
  async (_case, body, count) => {
    servers.answer('GET /api/v1/prize_collections/onboarding', body);
    render(<FeaturedPrizes prize_collection="onboarding" />);
    await act(answered);
    expect(shown()).toHaveLength(count);
  },
);
