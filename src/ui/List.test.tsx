import { act, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { press } from '../../test/press';
import { answered } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { serverData, useServerData } from '../lib/server/useServerData';
import { useServerPages } from '../lib/server/useServerPages';
import { Trigger } from '../lib/Trigger';
import { crashReports } from '../platform/crashReports';
import { List, Rows } from './List';
import { Scroller } from './Scroller';
import { Text } from './Text';

declare module '../lib/server/useServerData' {
  interface ServerData {
    'test rows': string[];
  }
}

const load = jest.fn<Promise<string[] | undefined>, []>();

const shown = {
  renderRow: (name: string) => <Text>{name.trim()}</Text>,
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
])('a %s distinguishes a list that did not load from an empty one', async (_case, Body) => {
  load.mockResolvedValueOnce(undefined);
  await showScreen(<Body />);
  await act(answered);
  expect(screen.queryByText('nobody')).toBeNull();

  let answer: (names: string[]) => void = () => {};
  load.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await press('Try Again');
  screen.getByText('loading');
  await act(async () => answer([]));
  screen.getByText('nobody');
});

test('a row that breaks is left out until its record is fixed', async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  const report = jest.spyOn(crashReports, 'report').mockReturnValue();
  load.mockResolvedValueOnce(['Anna', 7 as never, 'Carl']);
  await showScreen(<Screen />);
  await act(answered);
  const names = () => screen.getAllByText(/./).map(({ props }) => props.children);
  expect(names()).toEqual(['Anna', 'Carl']);
  expect(report).toHaveBeenCalledTimes(1);

  load.mockResolvedValueOnce(['Anna', 'Bert', 'Carl']);
  serverData.invalidateQueries();
  await act(answered);
  expect(names()).toEqual(['Anna', 'Bert', 'Carl']);
});

const onPage: typeof Rows = (rows) => (
  <Scroller>
    <Rows {...rows} />
  </Scroller>
);

describe.each([
  ['screen', List],
  ['part of a page', onPage],
])('page by page, a %s', (_case, Body) => {
  const loadPage = jest.fn<Promise<string[] | undefined>, [number]>();

  /** Shows the rows that start with a letter. */
  function Found({ letter = '' }) {
    const { data, ...list } = useServerPages(['test rows', _case], loadPage);
    const found = data?.filter((name) => name.startsWith(letter));
    return <Body list={{ ...list, data: found }} {...shown} />;
  }

  /** Sets the position of the end of the rows. */
  const putEndAt = (top: number) =>
    jest.mocked(View.prototype.measureInWindow).mockImplementation((tell) => tell(0, top, 360, 1));

  beforeEach(() => {
    loadPage.mockReset().mockResolvedValue([]);
    Trigger.fire('Member.replaced');
  });
  afterEach(() => jest.mocked(View.prototype.measureInWindow).mockReset());

  test('finds rows on later pages, and only then says that there are none', async () => {
    putEndAt(100);
    loadPage.mockResolvedValueOnce(['a1']).mockResolvedValueOnce(['a2']);
    loadPage.mockResolvedValueOnce(['b1']);
    await showScreen(<Found letter="b" />);
    await act(() => jest.advanceTimersByTimeAsync(100));
    screen.getByText('b1');
    screen.unmount();
    await showScreen(<Found letter="c" />);
    await act(() => jest.advanceTimersByTimeAsync(100));
    screen.getByText('nobody');
  });

  test('stops after a failure until the member tries again', async () => {
    putEndAt(10_000);
    loadPage.mockResolvedValueOnce(['a1']);
    await showScreen(<Found />);
    await act(answered);
    expect(loadPage).toHaveBeenCalledTimes(1);

    putEndAt(100);
    loadPage.mockResolvedValueOnce(undefined).mockResolvedValueOnce(['a2']);
    await act(async () => Trigger.fire('Member.loaded'));
    await act(answered);
    screen.getByText('a1');
    expect(loadPage).toHaveBeenCalledTimes(2);
    await press('Try Again');
    screen.getByText('a2');
  });
});
