import { type InfiniteData, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { isRecord } from '../records/isRecord';
import {
  goodAnswer,
  type Key,
  type Options,
  type ServerData,
  type ServerDataState,
  serverData,
  untilItComes,
  useRefresh,
  useRenewal,
} from './useServerData';

type ItemOf<Name extends keyof ServerData> = ServerData[Name] extends (infer Item)[] ? Item : never;

/**
 * `useServerData` for a list that comes page by page, the first page being 1. One without news ends it.
 * `List` and `Rows` load the next page when the member comes near their end.
 */
export function useServerPages<Name extends keyof ServerData>(
  key: Key<Name>,
  loadPage: (page: number) => Promise<ItemOf<Name>[] | null | undefined>,
  { refreshOn, enabled }: Pick<Options, 'refreshOn' | 'enabled'> = {},
): ServerDataState<ItemOf<Name>[]> {
  useRenewal(refreshOn);
  const {
    data,
    errorUpdateCount,
    isFetching,
    isFetchingNextPage,
    isFetchNextPageError,
    hasNextPage,
    fetchNextPage,
    refetch,
  } = useInfiniteQuery(
    {
      queryKey: key,
      // Only who takes the signal stops between two pages when nobody needs them any more.
      queryFn: ({ pageParam, signal: _ }) => goodAnswer(() => loadPage(pageParam)),
      initialPageParam: 1,
      getNextPageParam: (last: ItemOf<Name>[], pages) =>
        hasNews(last, pages.at(-2)) ? pages.length + 1 : undefined,
      refetchInterval: ({ state }) => untilItComes(state),
      enabled,
      meta: { refreshOn },
    },
    serverData,
  );
  useOwnPages(key);
  const load = async () => {
    if (isFetchingNextPage) return;
    if (isFetching) await refetch({ cancelRefetch: false });
    fetchNextPage({ cancelRefetch: false });
  };
  const hasStopped = isFetchNextPageError && !isFetchingNextPage;
  return {
    data: data && withoutDoubles(data.pages.flat()),
    hasFailed: errorUpdateCount > 0 && data === undefined,
    isLoading: isFetching && !data,
    more: hasNextPage ? { load, hasFailed: hasStopped } : undefined,
    ...useRefresh(refetch),
  };
}

/**
 * Who comes back begins at the top, and each renewal asks for all pages that are kept. Those that were there
 * before belong to a screen below.
 */
function useOwnPages(key: Key<keyof ServerData>) {
  const name = JSON.stringify(key);
  useEffect(() => {
    const { pages } = pagesOf(JSON.parse(name));
    return () => {
      keepPages(JSON.parse(name), pages.length || 1);
    };
  }, [name]);
}

async function keepPages(key: Key<keyof ServerData>, count: number) {
  const list = { queryKey: key, exact: true };
  const { pages, pageParams } = pagesOf(key);
  if (pages.length <= count) return;
  const isRenewed = serverData.isFetching(list) > 0;
  await serverData.cancelQueries(list);
  serverData.setQueryData(key, {
    pages: pages.slice(0, count),
    pageParams: pageParams.slice(0, count),
  });
  if (isRenewed) serverData.invalidateQueries(list);
}

const pagesOf = (key: Key<keyof ServerData>) =>
  serverData.getQueryData<InfiniteData<unknown>>(key) ?? { pages: [], pageParams: [] };

/** What is new moves the others down: the last of one page may come again on the next. */
const withoutDoubles = <Item>(items: Item[]) => [
  ...new Map(items.map((item) => [keyOf(item), item])).values(),
];

/** After the last page some servers repeat it for ever. */
function hasNews(page: readonly unknown[], before: readonly unknown[] = []) {
  const known = new Set(before.map(keyOf));
  return page.some((item) => !known.has(keyOf(item)));
}

const keyOf = (item: unknown) => (isRecord(item) && item.id) || JSON.stringify(item);
