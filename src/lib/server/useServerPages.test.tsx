import { act, renderHook } from '@testing-library/react-native';
import { serverData } from './useServerData';
import { useServerPages } from './useServerPages';

declare module './useServerData' {
  interface ServerData {
    'test list': string[];
  }
}

const settled = () => act(async () => {});

test('a list loads one page at a time, up to an empty one', async () => {
  const pages = [['a', 'b'], ['b', 'c'], []];
  const loadPage = jest.fn(async (page: number) => pages[page - 1]);
  const { result: list } = renderHook(() => useServerPages(['test list'], loadPage));
  expect(list.current.more).toBeUndefined();
  await settled();
  for (let pull = 0; pull < 4; pull++) {
    await act(async () => {
      list.current.more?.load();
      list.current.more?.load();
    });
  }
  expect(list.current.data).toEqual(['a', 'b', 'c']);
  expect(loadPage.mock.calls).toEqual([[1], [2], [3]]);
});

test('after a long list was closed, only its first page is refreshed', async () => {
  const loadPage = jest.fn(async (page: number) => [`row ${page}`]);
  const show = () => renderHook(() => useServerPages(['test list'], loadPage));
  const { result: tile } = show();
  const { result: list, unmount: leave } = show();
  await settled();
  await act(async () => list.current.more?.load());
  expect(tile.current.data).toEqual(['row 1', 'row 2']);

  // One of its rows was opened, and closed again.
  const { unmount: close } = show();
  await act(async () => close());
  expect(list.current.data).toEqual(['row 1', 'row 2']);

  await act(async () => leave());
  loadPage.mockClear();
  await act(() => tile.current.refresh());
  expect(loadPage.mock.calls).toEqual([[1]]);
  expect(tile.current.data).toEqual(['row 1']);
});

test('a long list that is closed while it is outdated still brings its first page up to date', async () => {
  const loadPage = jest.fn(async (page: number) => [`row ${page}`]);
  const show = () => renderHook(() => useServerPages(['test list'], loadPage));
  show();
  const { result: list, unmount: leave } = show();
  await settled();
  await act(async () => list.current.more?.load());
  serverData.invalidateQueries({ refetchType: 'none' });
  loadPage.mockClear();
  await act(async () => leave());
  expect(loadPage.mock.calls).toEqual([[1]]);
});

test('the next page is loaded after a refresh', async () => {
  const pages = [['a'], ['b'], []];
  const loadPage = jest.fn(async (page: number) => pages[page - 1]);
  const { result: list } = renderHook(() => useServerPages(['test list'], loadPage));
  await settled();
  let answer: (page: string[]) => void = () => {};
  loadPage.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await act(async () => {
    list.current.refresh();
  });
  await act(async () => {
    list.current.more?.load();
  });
  await act(async () => answer(['new']));
  await settled();
  expect(list.current.data).toEqual(['new', 'b']);
});
