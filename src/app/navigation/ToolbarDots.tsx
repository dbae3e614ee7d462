import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { handles } from '../../lib/handles';
import { useHandle } from '../../lib/rendering/useHandle';

/** The steps of what the member is doing, as dots in the toolbar. */
interface DotsHandle {
  /** One dot for each entry; without a list the shown ones stay. `current` counts from 1. */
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
  /** Counted from 1. */
  current: number;
  testID?: string;
}

const none = { count: 0, current: 1 };

/** The steps of a longer task, as its screens set them through `handles.toolbarDots`. */
export function useToolbarDots(isInFront: boolean) {
  const [shown, setShown] = useState(none);
  // Whoever sets dots may ask for them before they are drawn.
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
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its place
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
