import { Children, isValidElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Dimensions } from './Dimensions';
import { type SnapHandle, SnapScroll } from './SnapScroll';
import { ViewPagerDots } from './ViewPagerDots';
import { ViewPagerTabs } from './ViewPagerTabs';

interface Props {
  /** The pages. In a pager with "tabs", each page needs a `tabLabel`. */
  children: ReactNode;
  bar?: 'tabs' | 'dots' | '';
  /** The position of the bar. Without it, there is no bar. */
  position?: 'top' | 'bottom' | '';
  onPageSelected?: (index: number) => void;
  backgroundColor?: string;
  width?: number;
  style?: StyleProp<ViewStyle>;
}

/** Pages that the member can swipe. They are as high as the pager. */
export function ViewPager({
  children,
  bar = '',
  position = '',
  onPageSelected,
  backgroundColor = '#fff',
  width = 0,
  style,
}: Props) {
  const [active, setActive] = useState(0);
  const pager = useRef<SnapHandle>(null);
  const pages = Children.toArray(children);
  const pageWidth = width || Dimensions.SCREEN_WIDTH;

  // biome-ignore lint/correctness/useExhaustiveDependencies: reports the first page once
  useEffect(() => onPageSelected?.(0), []);
  const select = (index: number) => {
    setActive(index);
    onPageSelected?.(index);
  };

  const Bar = bar === 'tabs' ? ViewPagerTabs : ViewPagerDots;
  const drawnBar = (
    <Bar
      labels={pages.map(labelOf)}
      active={active}
      onPress={(index) => {
        setActive(index);
        pager.current?.scrollTo(index);
      }}
    />
  );
  return (
    <View style={styles.pager}>
      {position === 'top' && drawnBar}
      <SnapScroll
        ref={pager}
        itemSize={pageWidth}
        onSettle={select}
        style={[styles.pages, { width: pageWidth, backgroundColor }, style]}
      >
        {pages}
      </SnapScroll>
      {position === 'bottom' && drawnBar}
    </View>
  );
}

const labelOf = (page: ReactNode) =>
  (isValidElement<{ tabLabel?: string }>(page) && page.props.tabLabel) || '';

const styles = StyleSheet.create({ pager: { flex: 1 }, pages: { flex: 1 } });
