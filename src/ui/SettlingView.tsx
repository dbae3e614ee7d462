import { useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';

/** As long as a double press takes. */
const moment = 300;

/**
 * Takes presses only a moment after it has come: the second half of a double press was meant for what
 * stood in its place before.
 */
export function SettlingView(props: ViewProps) {
  const [hasSettled, setHasSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasSettled(true), moment);
    return () => clearTimeout(timer);
  }, []);
  return <View {...props} pointerEvents={hasSettled ? props.pointerEvents : 'box-only'} />;
}
