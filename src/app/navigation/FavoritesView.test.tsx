import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { servers } from '../../../test/servers';
import { dispatch, setFeatures } from '../../lib/actions';
import { Lib } from '../../lib/Lib';
import { getFeatures, getTabs } from '../state/selectors';
import { store } from '../state/store';
import { FavoritesView } from './FavoritesView';

const calls = (slug: string) =>
  ['add', 'remove'].filter(
    (change) =>
      servers.received(`GET /api/v1/mentorix/features/${slug}/favorites/${change}`).length,
  );

const open = () =>
  render(
    <Provider store={store}>
      <FavoritesView />
    </Provider>,
  );

test("the first three features in the member's order become tabs", () => {
  Lib.Program.current = { slug: 'gleam-play' };
  dispatch(
    setFeatures([
      { slug: 'welcome', weight: 90 },
      { slug: 'prizes', weight: 80 },
      { slug: 'my_apps', weight: 70, favorite: true },
      { slug: 'trivia', weight: 60, favorite: true },
      { slug: 'hourly_prize', weight: 50 },
      { slug: 'gift_card', weight: 40 },
    ]),
  );
  open();

  fireEvent.press(screen.getByLabelText('Make Gift Card a favorite'));
  // Another row has moved to the place of the first press.
  fireEvent.press(screen.getByLabelText('Make Hourly Prize a favorite'));
  fireEvent.press(screen.getByText('Save'));

  const [sent] = servers.received('POST /api/v1/mentorix/features/save_order');
  const order = Object.entries(sent?.params ?? {}).filter(([place]) => Number(place) >= 0);
  expect(order.map(([, slug]) => slug).join()).toBe(
    'gift_card,my_apps,prizes,hourly_prize,welcome,trivia',
  );
  expect(['gift_card', 'my_apps', 'prizes', 'trivia', 'hourly_prize'].map(calls)).toEqual([
    ['add'],
    ['add'],
    ['add'],
    ['remove'],
    [],
  ]);
  expect(getTabs(store.getState()).map(({ slug }) => slug)).toEqual([
    'prizes',
    'my_apps',
    'gift_card',
  ]);
  expect(getFeatures(store.getState()).find(({ slug }) => slug === 'gift_card')?.position).toBe(1);

  screen.unmount();
  open();
  const hearts = screen.getAllByLabelText(/is a favorite/);
  expect(hearts.map(({ props }) => props.accessibilityLabel)).toEqual([
    'Gift Card is a favorite',
    'My Apps is a favorite',
    'Rewards is a favorite',
  ]);
});
