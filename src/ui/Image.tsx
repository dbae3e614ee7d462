import { memo, useEffect, useId, useState } from 'react';
import { ImageBackground, type ImageBackgroundProps, View } from 'react-native';
import { isRecord } from '../lib/records/isRecord';
import { retryEvents } from '../lib/server/retryLater';
import { Trigger } from '../lib/Trigger';
import { secured } from '../platform/webAddress';

interface Props extends Omit<ImageBackgroundProps, 'source'> {
  source?: { uri?: string };
}

/**
 * A picture from a server, with optional children on top of it. If the address can't be one of a picture,
 * nothing is rendered. It is a `memo`, because long lists contain many pictures.
 */
export const Image = memo(function Image({ source, ...props }: Props) {
  const address = source?.uri;
  const { attempt, onError } = useAttempts();
  const isPicture = !address || (/^https?:\/\//.test(address) && !address.endsWith('ico'));
  if (!isPicture) return <View />;
  // React Native warns about empty addresses.
  const picture = address ? { uri: secured(address) } : undefined;
  return <ImageBackground key={attempt} source={picture} onError={onError} {...props} />;
}, isSame);

/** Loads a failed picture again when there is a connection, or when the app returns to the foreground. */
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

/** Compares addresses and styles by value, because each render creates new objects. */
function isAlike(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (!isPlain(one) || !isPlain(other)) return false;
  const names = Object.keys(one);
  return (
    names.length === Object.keys(other).length &&
    names.every((name) => name in other && isAlike(one[name], other[name]))
  );
}

/** Returns whether the value is a plain list or record, and not for example an animated value. */
const isPlain = (value: unknown): value is Record<string, unknown> =>
  Array.isArray(value) || (isRecord(value) && Object.getPrototypeOf(value) === Object.prototype);
