import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import {
  createNavigationContainerRef,
  NavigationContainer,
  useFocusEffect,
} from '@react-navigation/native';
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { type ReactNode, useCallback } from 'react';
import { Text } from 'react-native';
import { type EventName, Trigger } from '../Trigger';
import { useServerData } from './useServerData';

declare module '../Trigger' {
  interface Events {
    'Test.renewed': undefined;
  }
}

declare module './useServerData' {
  interface ServerData {
    'test text': string;
  }
}

const load = jest.fn<Promise<string | null>, []>();

function Tile() {
  const { data, hasFailed } = useServerData(['test text'], load, { refreshOn: ['Test.renewed'] });
  return <Text>{hasFailed ? 'failed' : (data ?? 'loading')}</Text>;
}

const loadOther = jest.fn().mockResolvedValue('other');
const Other = () => <Text>{useServerData(['test text', 'other'], loadOther).data}</Text>;

function Room() {
  useFocusEffect(useCallback(() => Trigger.fire('Test.renewed'), []));
  return [<Tile key="1" />, <Tile key="2" />];
}

beforeEach(() => {
  load.mockReset();
});

const settled = () => act(async () => {});
const shown = () => screen.getAllByText(/./).map(({ props }) => props.children);
const fire = (event: EventName) => act(async () => Trigger.fire(event));

test('components with the same data share a request, also for a refresh', async () => {
  load.mockResolvedValueOnce('old').mockResolvedValueOnce('new');
  render(
    <>
      <Tile />
      <Tile />
    </>,
  );
  await settled();
  expect(shown()).toEqual(['old', 'old']);
  await fire('Test.renewed');
  expect(shown()).toEqual(['new', 'new']);
  expect(load).toHaveBeenCalledTimes(2);
});

test.each([
  ['App.resume', 'loads them again', 4],
  ['Connection.aquired', 'loads them again', 4],
  ['JWT.authorized', 'only retries what has never been loaded', 3],
] as const)('data stay after a failure, and %s %s', async (event, _effect, times) => {
  load.mockResolvedValue(null);
  render(<Tile />);
  await settled();
  expect(shown()).toEqual(['failed']);

  load.mockResolvedValue('news');
  await fire(event);
  expect(shown()).toEqual(['news']);
  load.mockResolvedValue(null);
  await fire('Test.renewed');
  expect(shown()).toEqual(['news']);
  await fire(event);
  expect(shown()).toEqual(['news']);
  expect(load).toHaveBeenCalledTimes(times);
});

test('after a return without a connection, data are loaded once it is back, and only then', async () => {
  load.mockResolvedValueOnce('old').mockResolvedValueOnce(null).mockResolvedValue('news');
  render(<Tile />);
  await settled();
  await fire('App.resume');
  expect(shown()).toEqual(['old']);
  await fire('Connection.aquired');
  expect(shown()).toEqual(['news']);
  await fire('Connection.aquired');
  expect(load).toHaveBeenCalledTimes(3);
});

test('a first failure is retried after half a minute, and then less and less often', async () => {
  jest.useFakeTimers();
  load.mockResolvedValue(null);
  render(<Tile />);
  const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  await wait(29);
  expect(load).toHaveBeenCalledTimes(1);
  await wait(60);
  expect(load).toHaveBeenCalledTimes(2);
  load.mockResolvedValue('news');
  await wait(2);
  expect(shown()).toEqual(['news']);
  await wait(600);
  expect(load).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});

/** Shows two screens. Returns a function that opens one of them. */
function showTabs(first: ReactNode, second: ReactNode) {
  const Tab = createBottomTabNavigator<{ first: undefined; second: undefined }>();
  const navigation = createNavigationContainerRef<{ first: undefined; second: undefined }>();
  render(
    <NavigationContainer ref={navigation}>
      <Tab.Navigator>
        <Tab.Screen name="first">{() => first}</Tab.Screen>
        <Tab.Screen name="second">{() => second}</Tab.Screen>
      </Tab.Navigator>
    </NavigationContainer>,
  );
  return (name: 'first' | 'second') => act(async () => navigation.navigate(name));
}

test('after a return, data below other screens are loaded when their screen is opened', async () => {
  load.mockResolvedValue('shared');
  const open = showTabs(<Tile />, [<Tile key="1" />, <Other key="2" />]);
  await open('second');
  await open('first');
  load.mockClear();
  loadOther.mockClear();

  await fire('App.resume');
  expect(load).toHaveBeenCalledTimes(1);
  expect(loadOther).not.toHaveBeenCalled();
  for (const name of ['second', 'first', 'second'] as const) await open(name);
  expect(load).toHaveBeenCalledTimes(1);
  expect(loadOther).toHaveBeenCalledTimes(1);
});

test('data are loaded once if their screen is opened after a return and fires an event', async () => {
  load.mockResolvedValue('news');
  const open = showTabs(null, <Room />);
  await open('second');
  await open('first');
  await fire('App.resume');
  load.mockClear();
  await open('second');
  expect(load).toHaveBeenCalledTimes(1);
});

test('what the member is reading stays the same after a return, unless it did not load', async () => {
  load.mockResolvedValueOnce(null).mockResolvedValue('news');
  const { result } = renderHook(() =>
    useServerData(['test text', 'article'], load, { refreshOnReturn: false }),
  );
  await settled();
  await fire('App.resume');
  expect(result.current.data).toBe('news');
  load.mockResolvedValueOnce(null);
  await act(() => result.current.refresh());
  await fire('App.resume');
  expect(load).toHaveBeenCalledTimes(3);
});

test('rows that come into view load again after an event, but not after a failure', async () => {
  const options = { refreshOn: ['Test.renewed'], refreshOnMount: false } as const;
  const showRow = async () => {
    const row = renderHook(() => useServerData(['test text', 'row'], load, options));
    await settled();
    return row;
  };
  load.mockResolvedValue('old');
  (await showRow()).unmount();
  await fire('Test.renewed');
  load.mockResolvedValue('new');
  const { result } = await showRow();
  expect(result.current.data).toBe('new');

  load.mockClear().mockResolvedValue(null);
  await fire('Test.renewed');
  await showRow();
  await showRow();
  expect(load).toHaveBeenCalledTimes(1);
});

test('a request that was cancelled in the background is repeated at once', async () => {
  let end: (answer: null) => void = () => {};
  load.mockReturnValueOnce(new Promise((resolve) => (end = resolve))).mockResolvedValueOnce('news');
  render(<Tile />);
  await fire('App.resume');
  expect(load).toHaveBeenCalledTimes(1);
  await act(async () => end(null));
  expect(shown()).toEqual(['news']);
});

test('an older response never replaces a newer one', async () => {
  let answerFirst: (text: string) => void = () => {};
  load.mockReturnValueOnce(new Promise((resolve) => (answerFirst = resolve)));
  load.mockResolvedValueOnce('new');
  render(<Tile />);
  await fire('Test.renewed');
  await act(async () => answerFirst('old'));
  expect(shown()).toEqual(['new']);
});

test('an account switch deletes the data', async () => {
  load.mockResolvedValueOnce('of anna');
  render(<Tile />);
  await settled();
  load.mockReturnValue(new Promise(() => {}));
  await fire('Member.replaced');
  expect(shown()).toEqual(['loading']);
});
