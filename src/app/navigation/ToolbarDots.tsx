import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { handles } from '../../lib/handles';
import { useHandle } from '../../lib/rendering/useHandle';

/** Shows the steps of a longer task as dots in the toolbar. */
interface DotsHandle {
  /** Shows a dot for each entry. Without a list, the number of dots stays. `current` counts from 1. */
  set(dots?: readonly unknown[] | null, current?: number): void;
  remove(): void;
  count(): number;
}

declare module '../../lib/handles' {
  interface Handles {
    toolbarDots?: DotsHandle;
  }
}

interface Props {
  count: number;
  /** The number of the current step, counted from 1. */
  current: number;
  testID?: string;
}

const none = { count: 0, current: 1 };

/** Returns the dots that screens have set through `handles.toolbarDots`. */
export function useToolbarDots(isInFront: boolean) {
  const [shown, setShown] = useState(none);
  // `count` must be right at once, before React has rendered the new dots.
  const latest = useRef(none);
  const show = (next: typeof none) => {
    latest.current = next;
    setShown(next);
  };

  const [dots] = useState<DotsHandle>(() => ({
    set(list, current) {
      const count = list?.length ?? latest.current.count;
      if (count) handles.toolbar?._showProgressBar(false);
      show(count ? { count, current: Math.min(current || latest.current.current, count) } : none);
    },
    remove: () => show(none),
    count: () => latest.current.count,
  }));
  useHandle('toolbarDots', isInFront ? dots : undefined);
  return shown;
}

export function ToolbarDots({ count, current, testID = 'ToolbarDots' }: Props) {
  if (!count) return null;
  return (
    <View testID={testID} role="progressbar" aria-label={`Step ${current} of ${count}`}>
      <View testID="ToolbarDots Carousel" style={styles.row}>
        {Array.from({ length: count }, (_, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: dots have no other identity
            key={index}
            style={[
              styles.dot,
              index + 1 === current && [styles.current, { backgroundColor: Colors.getGold() }],
            ]}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  dot: {
    width: 20,
    height: 20,
    borderRadius: 10,
    marginHorizontal: 5,
    backgroundColor: '#fff',
    opacity: 0.3,
  },
  current: { opacity: 1 },
});
