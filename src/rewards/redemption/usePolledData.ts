import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { usePolling } from '../../lib/server/usePolling';

/** Loads data that a screen needs: every 5 seconds and at each return to the app, until it is there. */
export function usePolledData<Data extends object>(load: () => Promise<Data | undefined>) {
  const [data, setData] = useState<Data>();
  const [hasFailed, setFailed] = useState(false);
  const isWaiting = useIsFocused() && !data;

  const loadAgain = async () => {
    const loaded = await load();
    // The first data stays, because the member may have changed it already.
    setData((known) => known ?? loaded);
    setFailed(!loaded);
  };
  usePolling(isWaiting, loadAgain);
  useTrigger('App.resume', () => isWaiting && loadAgain());

  const retry = () => {
    setFailed(false);
    loadAgain();
  };
  return { data, hasFailed, retry };
}
