import {
  type InfiniteData,
  notifyManager,
  type Query,
  QueryClient,
  type QueryState,
  useInfiniteQuery,
  useQuery,
} from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { halfAMinute } from './askLater';
import { isRecord } from './isRecord';
import { onOtherAccount } from './onOtherAccount';
import { report } from './report';
import { type EventName, Trigger } from './Trigger';

/**
 * What the servers' data is known by, with its type. Whoever loads it declares it there:
 * `declare module '../lib/useServerData' { interface ServerData { winners: Winner[] } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the owners
export interface ServerData {}

/** Its name, and what else the answer depends on: `['prize', id]`. */
type Key<Name extends keyof ServerData> = readonly [Name, ...dependsOn: unknown[]];

type ItemOf<Name extends keyof ServerData> = ServerData[Name] extends (infer Item)[] ? Item : never;

interface Options<Data = unknown> {
  /** These tell that the server has something new. It is asked once, however many show it. */
  renewOn?: readonly EventName[];
  /** False as long as there is nothing to ask for. */
  enabled?: boolean;
  /** Asks again and again, after so many milliseconds. What has come may decide it. */
  renewEvery?: number | ((data?: Data) => number | undefined);
  /** False for the rows of a list: each that comes into view would ask again. */
  renewOnMount?: boolean;
}

declare module '@tanstack/react-query' {
  interface Register {
    queryKey: Key<keyof ServerData>;
    queryMeta: { renewOn?: readonly EventName[] };
  }
}

/** What the screens show of the servers. What a service keeps is the service's, and never here too. */
export const serverData = new QueryClient({
  defaultOptions: {
    queries: {
      retry: false,
      networkMode: 'always',
      gcTime: Number.POSITIVE_INFINITY,
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
    },
  },
});
notifyManager.setScheduler((notify) => queueMicrotask(notify));

/** What a screen knows of such data. */
export interface Served<Data> {
  data: Data | undefined;
  /** It was asked for, and nothing has ever come. */
  hasFailed: boolean;
  /** It is asked for, perhaps once more, and nothing has come yet. */
  isLoading?: boolean;
  refresh: () => Promise<void>;
  /** Turns for a pull on the page only, not for every renewal. */
  isRefreshing: boolean;
  /** Of a list that comes page by page: what is still to come. */
  more?: More;
}

interface More {
  /** One page at a time, and none before the first has come. A renewal ends before it. */
  load: () => void;
  /** The next page was asked for, and did not come. */
  hasFailed: boolean;
}

/**
 * Loads what a screen or tile shows of a server. All who use the same key share one request, what was
 * shown stays when a later one fails, and what never came is asked for at the next return to the app,
 * when there is a connection again, and every now and then.
 *
 *   const { data: winners, hasFailed } = useServerData(['winners'], loadWinners);
 *
 * `load` returns nothing when it failed. `hasFailed` then holds until something has come.
 */
export function useServerData<Name extends keyof ServerData>(
  key: Key<Name>,
  load: () => Promise<ServerData[Name] | null | undefined>,
  { renewOn, enabled, renewEvery, renewOnMount }: Options<ServerData[Name]> = {},
): Served<ServerData[Name]> {
  useRenewal(renewOn);
  const { data, errorUpdateCount, isFetching, refetch } = useQuery(
    {
      queryKey: key,
      queryFn: async () => orThrow(await load().catch(unreadable)),
      enabled,
      refetchInterval: ({ state }) =>
        untilItComes(state) ??
        (typeof renewEvery === 'function' ? renewEvery(state.data) : renewEvery),
      refetchOnMount: renewOnMount,
      retryOnMount: renewOnMount,
      // While something shows, only news of it is worth a drawing.
      notifyOnChangeProps: () =>
        serverData.getQueryData(key) === undefined
          ? ['data', 'errorUpdateCount', 'isFetching']
          : ['data'],
      meta: { renewOn },
    },
    serverData,
  );
  const hasFailed = errorUpdateCount > 0 && data === undefined;
  return { data, hasFailed, isLoading: isFetching && !data, ...useRefresh(refetch) };
}

/**
 * The same for a list that comes page by page, the first page being 1. One without news ends it. `List` and
 * `Rows` load the next page when the member comes near their end.
 */
export function useServerPages<Name extends keyof ServerData>(
  key: Key<Name>,
  loadPage: (page: number) => Promise<ItemOf<Name>[] | null | undefined>,
  { renewOn, enabled }: Pick<Options, 'renewOn' | 'enabled'> = {},
): Served<ItemOf<Name>[]> {
  useRenewal(renewOn);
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
      queryFn: async ({ pageParam, signal: _ }) =>
        orThrow(await loadPage(pageParam).catch(unreadable)),
      initialPageParam: 1,
      getNextPageParam: (last: ItemOf<Name>[], pages) =>
        hasNews(last, pages.at(-2)) ? pages.length + 1 : undefined,
      refetchInterval: ({ state }) => untilItComes(state),
      enabled,
      meta: { renewOn },
    },
    serverData,
  );
  const name = JSON.stringify(key);
  useEffect(() => {
    const { pages } = pagesOf(JSON.parse(name));
    return () => {
      keepPages(JSON.parse(name), pages.length || 1);
    };
  }, [name]);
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

const pagesOf = (key: Key<keyof ServerData>) =>
  serverData.getQueryData<InfiniteData<unknown>>(key) ?? { pages: [], pageParams: [] };

/**
 * Who comes back begins at the top, and each renewal asks for all pages that are kept. Those that were there
 * before belong to a screen below.
 */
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

/** Half a minute after the first failure, and then ever later: some things never come. */
const untilItComes = ({ data, errorUpdateCount }: QueryState<unknown>) =>
  data === undefined && errorUpdateCount ? errorUpdateCount * halfAMinute : undefined;

/** For a pull on the page: the sign turns only for those who asked, not for every renewal. */
function useRefresh(refetch: () => Promise<unknown>) {
  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await refetch();
    setRefreshing(false);
  };
  return { refresh, isRefreshing };
}

const heard = new Set<EventName>();

function useRenewal(events: readonly EventName[] = []) {
  const names = events.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the names stand for the list
  useEffect(() => {
    for (const name of events) {
      if (!heard.has(name)) listen(name, 'renew', () => renew(name));
      heard.add(name);
    }
  }, [names]);
}

const listen = (name: EventName, purpose: string, listener: () => void) =>
  Trigger.on(name, `serverData.${purpose}`, listener, undefined, false, true);

async function renew(name: EventName) {
  const concerned = { predicate: ({ meta }: Query) => meta?.renewOn?.includes(name) ?? false };
  // What is under way may have been answered before the event.
  await serverData.cancelQueries(concerned);
  serverData.invalidateQueries(concerned);
}

/** An answer that nobody can make anything of is as good as none. */
function unreadable(error: unknown): undefined {
  report(error);
}

/** Only after a failure does the library keep what was shown. */
function orThrow<Data>(data: Data | null | undefined): Data {
  if (data == null) throw new Error('The server gave no good answer');
  return data;
}

listen('App.resume', 'retry', () =>
  serverData.refetchQueries(
    {
      type: 'active',
      // The others are renewed anyway.
      predicate: ({ state, meta }) =>
        state.data === undefined && !meta?.renewOn?.includes('App.resume'),
    },
    { cancelRefetch: false },
  ),
);

/** Asks again for what is on screen and never came. It shows as loading, as it did at first. */
export const retryFailed = () =>
  serverData.resetQueries({
    type: 'active',
    predicate: ({ state }) => state.data === undefined && state.fetchStatus === 'idle',
  });

/** Forgets what no screen shows: one that could not be drawn may have been given something odd. */
export const forgetUnseen = () =>
  serverData.removeQueries({ predicate: (query) => query.getObserversCount() === 0 });

listen('Connection.aquired', 'reconnect', () => retryFailed());

onOtherAccount('serverData', () => serverData.resetQueries());
