import { memo, useEffect, useId, useState } from 'react';
import {
  ImageBackground,
  type ImageBackgroundProps,
  type ImageURISource,
  View,
} from 'react-native';
import { isRecord } from '../lib/records/isRecord';
import { retryEvents } from '../lib/server/retryLater';
import { Trigger } from '../lib/Trigger';

interface Props extends Omit<ImageBackgroundProps, 'source'> {
  source?: ImageBackgroundProps['source'];
}

/**
 * A picture whose address comes from a server, with views on it if you like. An address that cannot
 * be a picture's leaves all of it out. Long lists are full of pictures, so one that stays the same is
 * not drawn anew with its row.
 */
export const Image = memo(function Image({ source, ...props }: Props) {
  const address = (source as ImageURISource | undefined)?.uri;
  const { attempt, onError } = useAttempts();
  const isPicture = !address || (/^https?:\/\//.test(address) && !address.endsWith('ico'));
  if (!isPicture) return <View />;
  // React Native warns of an empty address.
  const given = address === '' ? undefined : source;
  return <ImageBackground key={attempt} source={given} onError={onError} {...props} />;
}, isSame);

/** A picture that did not load is asked for again when there is a connection, or at the next return. */
function useAttempts() {
  const listener = useId();
  const [attempt, setAttempt] = useState(0);
  useEffect(() => () => Trigger.remove(retryEvents, listener), [listener]);
  const onError = () =>
    Trigger.next(retryEvents, listener, () => {
      Trigger.remove(retryEvents, listener);
      setAttempt((count) => count + 1);
    });
  return { attempt, onError };
}

function isSame(before: Props, now: Props) {
  return !now.children && isAlike(before, now);
}

/** Compares addresses and styles, which each drawing makes anew. */
function isAlike(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (!isPlain(one) || !isPlain(other)) return false;
  const names = Object.keys(one);
  return (
    names.length === Object.keys(other).length &&
    names.every((name) => name in other && isAlike(one[name], other[name]))
  );
}

/** A list or a record, but no animated value or the like. */
const isPlain = (value: unknown): value is Record<string, unknown> =>
  Array.isArray(value) || (isRecord(value) && Object.getPrototypeOf(value) === Object.prototype);
