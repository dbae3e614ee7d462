/*
 * Drives the list through requests that stay open until a test answers them, so a test can pick
 * the order in which answers arrive. The open helper renders the list and records its requests in
 * asked; the functions it returns answer one of them, load anew, or report layouts that bring the
 * end near. The mounted mock outlives a single test, so the tests that read it clear it once their
 * first rows have come.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement, useEffect } from 'react';
import { ScrollView, TextInput } from 'react-native';
import { type DataListHandle, DataListView } from './DataListView';
import { Text } from './Text';

const mounted = jest.fn();

function Row({ name }: { name: string }) {
  useEffect(() => mounted(name), [name]);
  return <Text testID="row">{name}</Text>;
}

function Field() {
  useEffect(() => mounted('field'), []);
  return <TextInput aria-label="Search" />;
}

function open(paging: boolean, renderHeader?: () => ReactElement) {
  const asked: { page: number; answer: (rows?: { name: string }[]) => void }[] = [];
  const list = { current: null as DataListHandle | null };
  render(
    <DataListView<{ name: string }>
      ref={list}
      paging={paging}
      fetchData={(page) => new Promise((answer) => asked.push({ page, answer }))}
      renderHeader={renderHeader}
      renderRow={(row) => <Row {...row} />}
      emptyView={<Text>Loading</Text>}
    />,
  );
  return {
    asked,
    // The index counts requests from 0, not pages. Without names the request brings undefined,
    // which the list takes as no rows. The name doubles as the id, so equal names stand for the
    // same row.
    answer: (index: number, names?: string[]) =>
      act(async () => asked[index]?.answer(names?.map((name) => ({ id: name, name })))),
    // Drops the promise, because it settles only after the request is answered. Awaiting it here
    // would block the test before it could answer.
    reload: () => act(async () => void list.current?.fetchData()),
    goToEnd: () =>
      act(async () => {
        // Rows that end at 100 are less than two heights of 100 from the top, so the list is near
        // its end. The rows' layout also resets what was told before, so each call sets off one
        // growth although the numbers stay the same.
        const layout = { nativeEvent: { layout: { y: 0, height: 100 } } };
        fireEvent(screen.UNSAFE_getByType(ScrollView), 'layout', layout);
        // The event climbs from the row to the container that listens for layouts, so at least one
        // row must be drawn.
        fireEvent(screen.getAllByTestId('row')[0] as never, 'layout', layout);
      }),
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
  // Page 2 is asked for twice, since the page number moves on only when rows arrive. The first
  // answer makes 2 the last page, so the second is no longer the next one and is dropped.
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 2]);
  await answer(1, ['c']);
  await answer(2, ['c']);
  expect(rows()).toEqual(['a', 'b', 'c']);
  await goToEnd();
  // An empty page 3 leaves the last page at 2, so the next approach asks for 3 again.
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
  // Request 1 was made before the list began anew, so its rows are left out.
  await answer(1, ['old page 2']);
  expect(rows()).toEqual(['new']);
});

it('shows what was asked for last, whichever answer comes first', async () => {
  const { answer, reload } = open(false);
  await reload();
  await answer(1, ['new']);
  await answer(0, ['old']);
  expect(rows()).toEqual(['new']);
});

it('goes on after a page as long as a few batches, and shows a row once that moved to the next', async () => {
  const { answer, goToEnd } = open(true);
  await answer(0, ['a', 'b', 'c']);
  await goToEnd();
  // The rows are joined by id, so c keeps its first place and shows once.
  await answer(1, ['c', 'd', 'e']);
  expect(rows()).toEqual(['a', 'b', 'c', 'd', 'e']);
});

it('keeps its header while it loads anew and when nothing is found', async () => {
  const { answer, reload } = open(false, () => <Field />);
  await answer(0, ['a']);
  mounted.mockClear();
  await reload();
  expect(screen.getByText('Loading')).toBeVisible();
  await answer(1);
  expect(screen.getByText('Nothing to show yet.')).toBeVisible();
  expect(screen.getByLabelText('Search')).toBeVisible();
  expect(mounted).not.toHaveBeenCalled();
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
  // Drawing grows from 3 rows to 6, which covers all five. Only d and e mount, so the first three
  // were kept.
  expect(mounted.mock.calls).toEqual([['d'], ['e']]);
});
