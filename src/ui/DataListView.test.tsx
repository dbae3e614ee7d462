import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { type DataListHandle, DataListView } from './DataListView';
import { Text } from './Text';

type Answer = (rows?: string[]) => void;

function open(paging: boolean) {
  const asked: { page: number; answer: Answer }[] = [];
  const list = { current: null as DataListHandle | null };
  render(
    <DataListView<{ name: string }>
      ref={list}
      paging={paging}
      fetchData={(answer, page) =>
        asked.push({ page, answer: (rows) => act(() => answer(rows?.map((name) => ({ name })))) })
      }
      renderRow={({ name }) => <Text testID="row">{name}</Text>}
      emptyView={<Text>Loading</Text>}
    />,
  );
  return {
    asked,
    answer: (index: number, rows?: string[]) => asked[index]?.answer(rows),
    reload: () => act(() => list.current?.fetchData()),
    goToEnd: () => fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached'),
  };
}

const rows = () => screen.queryAllByTestId('row').map(({ props }) => props.children);

it('shows the loader until an answer comes, and says when it brings nothing', () => {
  const { answer, reload } = open(false);
  expect(screen.getByText('Loading')).toBeVisible();
  answer(0);
  expect(screen.getByText('Nothing to show yet.')).toBeVisible();
  reload();
  expect(screen.getByText('Loading')).toBeVisible();
  answer(1, ['a']);
  expect(rows()).toEqual(['a']);
});

it('grows by a page at its end, once for each page', () => {
  const { asked, answer, goToEnd } = open(true);
  answer(0, ['a', 'b']);
  goToEnd();
  goToEnd();
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 2]);
  answer(1, ['c']);
  answer(2, ['c']);
  expect(rows()).toEqual(['a', 'b', 'c']);
  goToEnd();
  answer(3);
  goToEnd();
  expect(asked.slice(3).map(({ page }) => page)).toEqual([3, 3]);
});

it('takes no late page of a list that has begun anew', () => {
  const { answer, goToEnd, reload } = open(true);
  answer(0, ['old']);
  goToEnd();
  reload();
  answer(2, ['new']);
  answer(1, ['old page 2']);
  expect(rows()).toEqual(['new']);
});

it('takes whichever first page is answered, as some never are', () => {
  const { answer, reload } = open(true);
  reload();
  answer(0, ['a']);
  expect(rows()).toEqual(['a']);
});

it('stays as it is without paging', () => {
  const { asked, answer, goToEnd } = open(false);
  answer(0, ['a']);
  goToEnd();
  expect(asked).toHaveLength(1);
});
