import {
  dispatch,
  goBack,
  goTo,
  loadMember,
  setFeatures,
  setPrize,
  setStatus,
} from '../../lib/actions';
import { getFeatures, getTabs, isAppReady } from './selectors';
import { store } from './store';

const slugs = () => getFeatures(store.getState()).map(({ slug }) => slug);

test('features are sorted by weight, and of two with equal weight the later comes first', () => {
  const features = [
    { slug: 'a', weight: 5 },
    { slug: 'b', weight: 9 },
    { slug: 'c', weight: 5 },
  ];
  dispatch(loadMember({ features }));
  expect(slugs()).toEqual(['b', 'c', 'a']);
  expect(getTabs(store.getState())).toBe(getTabs(store.getState()));
  dispatch(setFeatures([{ slug: 'd' }]));
  expect(slugs()).toEqual(['d']);
  dispatch(loadMember({}));
  expect(slugs()).toEqual([]);
});

test('records are merged into the state, and null changes nothing', () => {
  dispatch(setStatus({ message: 'Loading...' }));
  dispatch(setStatus({ ready: true }));
  dispatch(setPrize({ id: 1 }));
  dispatch(setPrize(null));
  expect(store.getState()).toMatchObject({
    status: { message: 'Loading...', ready: true },
    prize: { id: 1 },
  });
  expect(isAppReady(store.getState())).toBe(false);
});

test('the history keeps the last ten routes, without repetitions', () => {
  for (let route = 0; route < 12; route++) {
    dispatch(goTo(String(route)));
    dispatch(goTo(String(route), { again: true }));
  }
  dispatch(goBack());
  const { history } = store.getState().routing;
  expect(history.map(({ route }) => route).join()).toBe('2,3,4,5,6,7,8,9,10');
});
