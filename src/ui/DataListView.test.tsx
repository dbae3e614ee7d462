import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { FlatList } from 'react-native';
import { type DataListHandle, DataListView } from './DataListView';
import { Text } from './Text';

const mounted = jest.fn();

function Row({ name }: { name: string }) {
  useEffect(() => mounted(name), [name]);
  return <Text testID="row">{name}</Text>;
}

function open(paging: boolean) {
  const asked: { page: number; answer: (rows?: { name: string }[]) => void }[] = [];
  const list = { current: null as DataListHandle | null };
  render(
    <DataListView<{ name: string }>
      ref={list}
      paging={paging}
      fetchData={(page) => new Promise((answer) => asked.push({ page, answer }))}
      renderRow={(row) => <Row {...row} />}
      emptyView={<Text>Loading</Text>}
    />,
  );
  return {
    asked,
    answer: (index: number, names?: string[]) =>
      act(async () => asked[index]?.answer(names?.map((name) => ({ name })))),
    reload: () => act(async () => void list.current?.fetchData()),
    goToEnd: () => act(async () => fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached')),
  };
}

const rows = () => screen.queryAllByTestId('row').map(({ props }) => props.children);

it('shows the loader until an answer comes, and says when it brings nothing', async () => {
  const { answer, reload } = open(false);
  expect(screen.getByText('Loading')).toBeVisible();
  await answer(0);
  expect(screen.getByText('Nothing to show yet.')).toBeVisible();
  await reload();
  expect(screen.getByText('Loading')).toBeVisible();
  await answer(1, ['a']);
  expect(rows()).toEqual(['a']);
});

it('grows by a page at its end, once for each page', async () => {
  const { asked, answer, goToEnd } = open(true);
  await answer(0, ['a', 'b']);
  await goToEnd();
  await goToEnd();
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 2]);
  await answer(1, ['c']);
  await answer(2, ['c']);
  expect(rows()).toEqual(['a', 'b', 'c']);
  await goToEnd();
  await answer(3);
  await goToEnd();
  expect(asked.slice(3).map(({ page }) => page)).toEqual([3, 3]);
});

it('takes no late page of a list that has begun anew', async () => {
  const { answer, goToEnd, reload } = open(true);
  await answer(0, ['old']);
  await goToEnd();
  await reload();
  await answer(2, ['new']);
  await answer(1, ['old page 2']);
  expect(rows()).toEqual(['new']);
});

it('takes whichever first page is answered, as some never are', async () => {
  const { answer, reload } = open(true);
  await reload();
  await answer(0, ['a']);
  expect(rows()).toEqual(['a']);
});

it('stays as it is without paging', async () => {
  const { asked, answer, goToEnd } = open(false);
  await answer(0, ['a']);
  await goToEnd();
  expect(asked).toHaveLength(1);
});

it('draws each row once, as the member comes near it', async () => {
  const { answer, goToEnd } = open(false);
  await answer(0, ['a', 'b', 'c', 'd', 'e']);
  expect(rows()).toEqual(['a', 'b', 'c']);
  mounted.mockClear();
  await goToEnd();
  expect(rows()).toEqual(['a', 'b', 'c', 'd', 'e']);
  expect(mounted.mock.calls).toEqual([['d'], ['e']]);
});
