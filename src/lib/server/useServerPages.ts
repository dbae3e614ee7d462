import { type InfiniteData, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { isRecord } from '../records/isRecord';
import {
  type Key,
  loadOrThrow,
  type Options,
  type Refreshes,
  retryPause,
  type ServerData,
  type ServerDataState,
  serverData,
  useRefresh,
  useRefreshes,
} from './useServerData';

type ItemOf<Name extends keyof ServerData> = ServerData[Name] extends (infer Item)[] ? Item : never;

/**
 * `useServerData` for lists with several pages, beginning with page 1. The list ends with a page that contains
 * nothing new. `List` and `Rows` load the next page when the member scrolls near their end.
 */
export function useServerPages<Name extends keyof ServerData>(
  key: Key<Name>,
  loadPage: (page: number) => Promise<ItemOf<Name>[] | null | undefined>,
  { enabled, ...refreshes }: Refreshes & Pick<Options, 'enabled'> = {},
): ServerDataState<ItemOf<Name>[]> {
  const meta = useRefreshes(refreshes);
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
      // The library only stops between two pages if the signal is read.
      queryFn: ({ pageParam, signal: _ }) => loadOrThrow(() => loadPage(pageParam)),
      initialPageParam: 1,
      getNextPageParam: (last: ItemOf<Name>[], pages) =>
        hasNewItems(last, pages.at(-2)) ? pages.length + 1 : undefined,
      refetchInterval: ({ state }) => retryPause(state),
      enabled,
      meta,
    },
    serverData,
  );
  useFirstPageLater(key);
  const load = async () => {
    if (isFetchingNextPage) return;
    if (isFetching) await refetch({ cancelRefetch: false });
    fetchNextPage({ cancelRefetch: false });
  };
  const hasStopped = isFetchNextPageError && !isFetchingNextPage;
  return {
    data: data && withoutDuplicates(data.pages.flat()),
    hasFailed: errorUpdateCount > 0 && data === undefined,
    isLoading: isFetching && !data,
    more: hasNextPage ? { load, hasFailed: hasStopped } : undefined,
    ...useRefresh(refetch),
  };
}

/**
 * When the list is closed, deletes the pages that it has added. Each refresh would load them again, although
 * the list begins at the top when it is opened again. Earlier pages may belong to the screen below.
 */
function useFirstPageLater(key: Key<keyof ServerData>) {
  const name = JSON.stringify(key);
  useEffect(() => {
    const { pages } = pagesOf(JSON.parse(name));
    return () => {
      removeLaterPages(JSON.parse(name), pages.length || 1);
    };
  }, [name]);
}

async function removeLaterPages(key: Key<keyof ServerData>, count: number) {
  const list = { queryKey: key, exact: true };
  const { pages, pageParams } = pagesOf(key);
  if (pages.length <= count) return;
  const isOutdated =
    serverData.isFetching(list) > 0 || serverData.getQueryState(key)?.isInvalidated;
  await serverData.cancelQueries(list);
  serverData.setQueryData(key, {
    pages: pages.slice(0, count),
    pageParams: pageParams.slice(0, count),
  });
  if (isOutdated) serverData.invalidateQueries(list);
}

const pagesOf = (key: Key<keyof ServerData>) =>
  serverData.getQueryData<InfiniteData<unknown>>(key) ?? { pages: [], pageParams: [] };

/** New items move the others down, so the last item of a page may also be on the next one. */
const withoutDuplicates = <Item>(items: Item[]) => [
  ...new Map(items.map((item) => [keyOf(item), item])).values(),
];

/** Some servers return the last page again and again. */
function hasNewItems(page: readonly unknown[], before: readonly unknown[] = []) {
  const known = new Set(before.map(keyOf));
  return page.some((item) => !known.has(keyOf(item)));
}

const keyOf = (item: unknown) => (isRecord(item) && item.id) || JSON.stringify(item);
