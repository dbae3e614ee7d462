import { useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  /** A covered view takes no presses at all. */
  isInFront?: boolean;
}

/** The duration of a double press. */
const moment = 300;

/**
 * Ignores presses right after it has appeared, because the second press of a double press was meant for the
 * view that was there before.
 */
export function SettlingView({ isInFront = true, pointerEvents, ...props }: Props) {
  const [hasSettled, setHasSettled] = useState(false);
  useEffect(() => {
    if (!isInFront) return;
    const timer = setTimeout(() => setHasSettled(true), moment);
    return () => {
      clearTimeout(timer);
      setHasSettled(false);
    };
  }, [isInFront]);
  const takesPresses = isInFront && hasSettled;
  return <View {...props} pointerEvents={takesPresses ? pointerEvents : 'box-only'} />;
}
