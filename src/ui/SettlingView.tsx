import { useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  /** What something else covers takes no presses at all. */
  isInFront?: boolean;
}

/** As long as a double press takes. */
const moment = 300;

/**
 * Takes presses only a moment after it has come to the front: the second half of a double press was
 * meant for what stood in its place before.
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
