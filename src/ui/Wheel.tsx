import { type ReactNode, type Ref, useState } from 'react';
import { View } from 'react-native';
import { type SnapHandle, SnapScroll } from './SnapScroll';

interface Props<Item> {
  data: readonly Item[];
  renderItem: (entry: { item: Item; index: number }) => ReactNode;
  itemHeight: number;
  /** The height of the whole wheel. */
  height: number;
  /** The index of the entry that is in the middle at first. */
  firstItem?: number;
  /** Called when an entry has come to rest in the middle, even if it was there before. */
  onSettle: (index: number) => void;
  testID?: string;
  /** Turns the wheel: `scrollTo(index)`. */
  ref?: Ref<SnapHandle>;
}

/** A vertical wheel of entries. The one in the middle is chosen. */
export function Wheel<Item>({
  data,
  renderItem,
  itemHeight,
  height,
  firstItem = 0,
  onSettle,
  testID,
  ref,
}: Props<Item>) {
  const [middle, setMiddle] = useState(firstItem);
  const renderedRange = Math.ceil(height / itemHeight) + 4;

  const moveMiddle = (position: number) => {
    const index = Math.round(position);
    if (Math.abs(index - middle) >= 3) setMiddle(index);
  };

  return (
    <SnapScroll
      ref={ref}
      testID={testID}
      vertical
      itemSize={itemHeight}
      inset={(height - itemHeight) / 2}
      initialIndex={firstItem}
      onMove={moveMiddle}
      onSettle={onSettle}
      settlesAgain
      style={{ height, flexGrow: 0 }}
      contentStyle={{ alignItems: 'center' }}
    >
      {data.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: entries have no other identity
        <View key={index}>
          {Math.abs(index - middle) <= renderedRange && renderItem({ item, index })}
        </View>
      ))}
    </SnapScroll>
  );
}
