import { act, screen } from '@testing-library/react-native';
import { press } from '../../test/press';
import { answered } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { useServerData } from '../lib/useServerData';
import { List, Rows } from './List';
import { Text } from './Text';

declare module '../lib/useServerData' {
  interface ServerData {
    'test rows': string[];
  }
}

const load = jest.fn<Promise<string[] | undefined>, []>();

const shown = {
  renderRow: (name: string) => <Text>{name}</Text>,
  skeleton: <Text>loading</Text>,
  empty: <Text>nobody</Text>,
};
const Screen = () => <List list={useServerData(['test rows'], load)} {...shown} />;
const Part = () => <Rows list={useServerData(['test rows'], load)} {...shown} />;

beforeEach(() => {
  jest.useFakeTimers();
});

test.each([
  ['screen', Screen],
  ['part of a page', Part],
])('a %s tells a list that did not load from an empty one', async (_case, View) => {
  load.mockResolvedValueOnce(undefined);
  await showScreen(<View />);
  await act(answered);
  expect(screen.queryByText('nobody')).toBeNull();

  let answer: (names: string[]) => void = () => {};
  load.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await press('Try Again');
  screen.getByText('loading');
  await act(async () => answer([]));
  screen.getByText('nobody');
});
