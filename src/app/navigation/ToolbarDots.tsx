import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ToolbarDots as Dots, handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { useTopmost } from './useTopmost';

const none = { count: 0, current: 1 };

/** The steps of a longer task, driven by its screens through `handles.toolbarDots`. */
export function ToolbarDots({ testID = 'ToolbarDots' }: { testID?: string }) {
  const [{ count, current }, setShown] = useState(none);
  const shown = useRef(none);

  const show = (next: typeof none) => {
    shown.current = next;
    setShown(next);
  };
  const dots = useRef<Dots>({
    set(list, current) {
      const total = list?.length ?? shown.current.count;
      if (total) handles.toolbar?._showProgressBar(false);
      show(
        total ? { count: total, current: Math.min(current || shown.current.current, total) } : none,
      );
    },
    remove: () => show(none),
    count: () => shown.current.count,
  }).current;
  useTopmost('toolbarDots', dots);

  if (!count) return null;
  return (
    <View
      testID={testID}
      role="progressbar"
      aria-label={`Step ${current} of ${count}`}
      style={styles.row}
    >
      {Array.from({ length: count }, (_, index) => index + 1).map((dot) => {
        const isCurrent = dot === current;
        const backgroundColor = isCurrent ? Lib.Colors.getGold() : '#fff';
        return (
          <View key={dot} style={[styles.dot, { backgroundColor, opacity: isCurrent ? 1 : 0.3 }]} />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  dot: { width: 20, height: 20, borderRadius: 10, marginHorizontal: 5 },
});
