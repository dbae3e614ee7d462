import { NavigationContext } from '@react-navigation/native';
import {
  notifyManager,
  type Query,
  QueryClient,
  type QueryState,
  useQuery,
} from '@tanstack/react-query';
import { useContext, useEffect, useState } from 'react';
import { Lib } from '../Lib';
import { onAccountSwitch } from '../onAccountSwitch';
import { report } from '../report';
import { type EventName, Trigger } from '../Trigger';
import { halfAMinute } from './retryLater';

/**
 * The names and types of data that are loaded from servers. Declare them beside the code that loads them:
 * `declare module './useServerData' { interface ServerData { winners: Winner[] } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the owners
export interface ServerData {}

/** The name of the data, followed by everything that they depend on: `['prize', id]`. */
export type Key<Name extends keyof ServerData> = readonly [Name, ...dependsOn: unknown[]];

export interface Options<Data = unknown> {
  /** Further events after which the data are loaded again, once for all components that show them. */
  refreshOn?: readonly EventName[];
  /** Set this to false for what the member reads or is busy with, so that it doesn't change meanwhile. */
  refreshOnReturn?: boolean;
  /** While this is false, nothing is loaded. */
  enabled?: boolean;
  /** Loads the data again after this number of milliseconds, which may depend on the data. */
  refreshEvery?: number | ((data?: Data) => number | undefined);
  /** Set this to false for the rows of a list. Otherwise each row that scrolls into view loads the data again. */
  refreshOnMount?: boolean;
}

export type Refreshes = Pick<Options, 'refreshOn' | 'refreshOnReturn'>;

declare module '@tanstack/react-query' {
  interface Register {
    queryKey: Key<keyof ServerData>;
    queryMeta: Refreshes & { isOnScreen: () => boolean };
  }
}

/** The cache of what screens show from servers. Data that a service keeps are not stored here as well. */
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

/** The data, and the state of loading them. */
export interface ServerDataState<Data> {
  data: Data | undefined;
  /** Loading has failed, and there are no earlier data. */
  hasFailed: boolean;
  /** The data are being loaded, and there are no earlier ones. */
  isLoading?: boolean;
  refresh: () => Promise<void>;
  /** True after a pull-to-refresh, but not while the data are refreshed by themselves. */
  isRefreshing: boolean;
  /** For lists with several pages: the next one, if there is one. */
  more?: More;
}

interface More {
  /** Loads the next page. Waits for the end of a refresh. */
  load: () => void;
  /** Loading the next page has failed. */
  hasFailed: boolean;
}

/**
 * Loads data from a server for a screen or tile. Components with the same key share a request. After each return
 * to the app, the data are loaded again: at once if they are on the screen, otherwise when their screen is opened.
 *
 * After a failure, the earlier data stay, and are loaded again when the member returns to the app or when the
 * connection is back. If there are none yet, the request is also retried in between, less and less often.
 *
 *   const { data: winners, hasFailed } = useServerData(['winners'], loadWinners);
 *
 * `load` returns undefined or null if it fails.
 */
export function useServerData<Name extends keyof ServerData>(
  key: Key<Name>,
  load: () => Promise<ServerData[Name] | null | undefined>,
  { enabled, refreshEvery, refreshOnMount, ...refreshes }: Options<ServerData[Name]> = {},
): ServerDataState<ServerData[Name]> {
  const meta = useRefreshes(refreshes);
  const { data, errorUpdateCount, isFetching, refetch } = useQuery(
    {
      queryKey: key,
      queryFn: () => loadOrThrow(load),
      enabled,
      refetchInterval: ({ state }) =>
        retryPause(state) ??
        (typeof refreshEvery === 'function' ? refreshEvery(state.data) : refreshEvery),
      // Something may have made the data outdated while no component showed them. After a failure, the next row
      // doesn't try again.
      refetchOnMount:
        refreshOnMount === false
          ? ({ state }) => state.isInvalidated && state.status !== 'error'
          : true,
      retryOnMount: refreshOnMount,
      // Once there are data, the component only has to re-render when they change.
      notifyOnChangeProps: () =>
        serverData.getQueryData(key) === undefined
          ? ['data', 'errorUpdateCount', 'isFetching']
          : ['data'],
      meta,
    },
    serverData,
  );
  const hasFailed = errorUpdateCount > 0 && data === undefined;
  return { data, hasFailed, isLoading: isFetching && !data, ...useRefresh(refetch) };
}

/** The pause before a retry, as long as there are no data. It becomes longer with each failure. */
export const retryPause = ({ data, errorUpdateCount }: QueryState<unknown>) =>
  data === undefined && errorUpdateCount ? errorUpdateCount * halfAMinute : undefined;

/** For pull-to-refresh: `isRefreshing` is true only in the component that called `refresh`. */
export function useRefresh(refetch: () => Promise<unknown>) {
  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await refetch();
    setRefreshing(false);
  };
  return { refresh, isRefreshing };
}

const heardEvents = new Set<EventName>();

/** Loads data again after events and after a return to the app. Returns the `meta` of their query. */
export function useRefreshes({ refreshOn = [], refreshOnReturn }: Refreshes) {
  const names = refreshOn.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: `names` changes whenever the list does
  useEffect(() => {
    for (const name of refreshOn) {
      if (!heardEvents.has(name)) listen(name, 'refresh', () => refreshAfter(name));
      heardEvents.add(name);
    }
  }, [names]);

  // Undefined outside of screens, such as in a modal or the toolbar. These are always in front.
  const screen = useContext(NavigationContext);
  useEffect(() => {
    // The screen may fire an event when it is opened, which would cancel requests that have already begun.
    const refresh = () => queueMicrotask(() => loadAgain(isShownButOutdated));
    return screen?.addListener('focus', refresh);
  }, [screen]);
  return { refreshOn, refreshOnReturn, isOnScreen: () => screen?.isFocused() ?? true };
}

const listen = (name: EventName, purpose: string, listener: () => void) =>
  Trigger.on(name, `serverData.${purpose}`, listener, undefined, false, true);

async function refreshAfter(name: EventName) {
  const isAffected = { predicate: ({ meta }: Query) => meta?.refreshOn?.includes(name) ?? false };
  // The response to a running request may be from before the event.
  await serverData.cancelQueries(isAffected);
  // Requests that have begun since then are new enough.
  serverData.invalidateQueries(isAffected, { cancelRefetch: false });
}

// What is on the screen is loaded at once. The rest is only marked as outdated, until its screen is opened.
listen('App.resume', 'return', async () => {
  const isAffected = { predicate: isRefreshable };
  await serverData.cancelQueries(isAffected);
  serverData.invalidateQueries({ ...isAffected, refetchType: 'none' });
  loadAgain((query) => query.state.data === undefined || isShownButOutdated(query));
});

const isRefreshable = ({ state, meta }: Query) =>
  state.data !== undefined && meta?.refreshOnReturn !== false;

// A failure also marks data as outdated.
const isShownButOutdated = (query: Query) =>
  isRefreshable(query) &&
  query.state.isInvalidated &&
  query.observers.some(({ options }) => options.meta?.isOnScreen());

const loadAgain = (predicate: (query: Query) => boolean) =>
  serverData.refetchQueries({ type: 'active', predicate }, { cancelRefetch: false });

/** Throws if nothing was loaded, so that the library keeps the earlier data. */
export async function loadOrThrow<Data>(
  load: () => Promise<Data | null | undefined>,
): Promise<Data> {
  const lastReturn = Trigger.fired['App.resume'];
  let data = await tryToLoad(load);
  // The phone may have cancelled the request while the app was in the background.
  if (data == null && Trigger.fired['App.resume'] !== lastReturn) data = await tryToLoad(load);
  if (data == null) throw new Error('Nothing was loaded');
  return data;
}

const tryToLoad = <Data>(load: () => Promise<Data>) =>
  load().catch((error) => {
    report(error);
    return undefined;
  });

/** Retries what has failed, and shows it as loading until then. */
export const retryFailed = () =>
  serverData.resetQueries({
    predicate: ({ state }) => state.data === undefined && state.fetchStatus === 'idle',
  });

/** Deletes the data that no component shows. Damaged data may be the reason why a screen can't render. */
export const forgetUnseen = () =>
  serverData.removeQueries({ predicate: (query) => query.getObserversCount() === 0 });

listen('Connection.aquired', 'reconnect', () => {
  retryFailed();
  // After a return without a connection, what is on the screen is still outdated.
  loadAgain(isShownButOutdated);
});
// A code that the member has entered opens data that were refused before.
listen('JWT.authorized', 'access', () => Lib.JWT.isClosed() || retryFailed());

onAccountSwitch('serverData', () => serverData.resetQueries());
