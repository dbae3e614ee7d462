import { useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  /** A covered view takes no presses at all. */
  isInFront?: boolean;
  /** The number of rows, if the others move up when one disappears. */
  rowCount?: number;
}

/** The duration of a double press. */
const moment = 300;

/**
 * Ignores presses right after it has appeared or its rows have moved, because the second press of a double
 * press was meant for what was there before.
 */
export function SettlingView({ isInFront = true, rowCount, pointerEvents, ...props }: Props) {
  const [hasSettled, setHasSettled] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: rows that have moved settle again
  useEffect(() => {
    if (!isInFront) return;
    const timer = setTimeout(() => setHasSettled(true), moment);
    return () => {
      clearTimeout(timer);
      setHasSettled(false);
    };
  }, [isInFront, rowCount]);
  const takesPresses = isInFront && hasSettled;
  return <View {...props} pointerEvents={takesPresses ? pointerEvents : 'box-only'} />;
}
