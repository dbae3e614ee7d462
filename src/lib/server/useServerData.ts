import {
  notifyManager,
  type Query,
  QueryClient,
  type QueryState,
  useQuery,
} from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { onAccountSwitch } from '../onAccountSwitch';
import { report } from '../report';
import { type EventName, Trigger } from '../Trigger';
import { halfAMinute } from './retryLater';

/**
 * What the servers' data is known by, with its type. Whoever loads it declares it there:
 * `declare module './useServerData' { interface ServerData { winners: Winner[] } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the owners
export interface ServerData {}

/** Its name, and what else the answer depends on: `['prize', id]`. */
export type Key<Name extends keyof ServerData> = readonly [Name, ...dependsOn: unknown[]];

export interface Options<Data = unknown> {
  /** These tell that the server has something new. It is asked once, however many show it. */
  refreshOn?: readonly EventName[];
  /** False as long as there is nothing to ask for. */
  enabled?: boolean;
  /** Asks again and again, after so many milliseconds. What has come may decide it. */
  refreshEvery?: number | ((data?: Data) => number | undefined);
  /** False for the rows of a list: each that comes into view would ask again. */
  refreshOnMount?: boolean;
}

declare module '@tanstack/react-query' {
  interface Register {
    queryKey: Key<keyof ServerData>;
    queryMeta: { refreshOn?: readonly EventName[] };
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
export interface ServerDataState<Data> {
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
  { refreshOn, enabled, refreshEvery, refreshOnMount }: Options<ServerData[Name]> = {},
): ServerDataState<ServerData[Name]> {
  useRenewal(refreshOn);
  const { data, errorUpdateCount, isFetching, refetch } = useQuery(
    {
      queryKey: key,
      queryFn: () => goodAnswer(load),
      enabled,
      refetchInterval: ({ state }) =>
        untilItComes(state) ??
        (typeof refreshEvery === 'function' ? refreshEvery(state.data) : refreshEvery),
      refetchOnMount: refreshOnMount,
      retryOnMount: refreshOnMount,
      // While something shows, only news of it is worth a drawing.
      notifyOnChangeProps: () =>
        serverData.getQueryData(key) === undefined
          ? ['data', 'errorUpdateCount', 'isFetching']
          : ['data'],
      meta: { refreshOn },
    },
    serverData,
  );
  const hasFailed = errorUpdateCount > 0 && data === undefined;
  return { data, hasFailed, isLoading: isFetching && !data, ...useRefresh(refetch) };
}

/** Half a minute after the first failure, and then ever later: some things never come. */
export const untilItComes = ({ data, errorUpdateCount }: QueryState<unknown>) =>
  data === undefined && errorUpdateCount ? errorUpdateCount * halfAMinute : undefined;

/** For a pull on the page: the sign turns only for those who asked, not for every renewal. */
export function useRefresh(refetch: () => Promise<unknown>) {
  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await refetch();
    setRefreshing(false);
  };
  return { refresh, isRefreshing };
}

const heard = new Set<EventName>();

export function useRenewal(events: readonly EventName[] = []) {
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
  const concerned = { predicate: ({ meta }: Query) => meta?.refreshOn?.includes(name) ?? false };
  // What is under way may have been answered before the event.
  await serverData.cancelQueries(concerned);
  serverData.invalidateQueries(concerned);
}

/**
 * Only when this throws does the library keep what was shown. An answer that nobody can make anything of is as
 * good as none.
 */
export async function goodAnswer<Data>(
  load: () => Promise<Data | null | undefined>,
): Promise<Data> {
  const lastReturn = Trigger.fired['App.resume'];
  let data = await answerOf(load);
  // A phone cuts what is under way when it puts the app to sleep.
  if (data == null && Trigger.fired['App.resume'] !== lastReturn) data = await answerOf(load);
  if (data == null) throw new Error('The server gave no good answer');
  return data;
}

const answerOf = <Data>(load: () => Promise<Data>) =>
  load().catch((error) => {
    report(error);
    return undefined;
  });

listen('App.resume', 'retry', () =>
  serverData.refetchQueries(
    {
      type: 'active',
      // The others are renewed anyway.
      predicate: ({ state, meta }) =>
        state.data === undefined && !meta?.refreshOn?.includes('App.resume'),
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

onAccountSwitch('serverData', () => serverData.resetQueries());
