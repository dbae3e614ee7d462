import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import { HasBackground } from './Background';
import { Dimensions } from './Dimensions';
import { type SnapHandle, SnapScroll } from './SnapScroll';
import { TabberBar } from './TabberBar';

interface TabNavigation {
  /** Opens the tab of that name. */
  navigate(name: string): void;
}

export interface Tab {
  name: string;
  children: ReactNode | ((props: { navigation: TabNavigation }) => ReactNode);
}

interface Props {
  tabs: readonly Tab[];
  /** The name of the tab to open, in upper or lower case. The default is the first tab. */
  selected?: string;
  /** The width of the bar. */
  width?: number;
  testID?: string;
}

/** Pages side by side under a bar with their names. The visible pages determine the height. */
export function Tabber(props: Props) {
  const visited = useRef<string>(undefined);
  if (!props.tabs.length) return <View />;
  // The key resets the state when the names of the tabs change.
  return <Tabs key={props.tabs.map(({ name }) => name).join()} visited={visited} {...props} />;
}

interface TabsProps extends Props {
  /** The tab that the member has opened. It stays open when other tabs are added or removed. */
  visited: RefObject<string | undefined>;
}

function Tabs({
  tabs,
  selected,
  visited,
  width = Dimensions.SCREEN_WIDTH - 30,
  testID = 'Tabber',
}: TabsProps) {
  const indexOf = (name = '') =>
    Math.max(
      tabs.findIndex((tab) => tab.name.toLowerCase() === name.toLowerCase()),
      0,
    );
  const [initial] = useState(() => indexOf(visited.current ?? selected));
  const [open, setOpen] = useState(initial);
  const { highlighted, isInView, isMounted, mount, moveTo } = usePages(initial);
  const [pageWidth, setPageWidth] = useState(Dimensions.SCREEN_WIDTH);
  const pager = useRef<SnapHandle>(null);
  const offset = useRef(new Animated.Value(initial * pageWidth)).current;
  const isJumping = useRef(false);

  const goTo = (index: number) => {
    isJumping.current = index !== open;
    mount(index);
    pager.current?.scrollTo(index);
  };
  const settle = (index: number) => {
    isJumping.current = false;
    mount(index);
    setOpen(index);
    visited.current = tabs[index]?.name;
  };

  const openName = tabs[open]?.name ?? '';
  useEffect(() => Lib.Event.track('room_tab_changed', { k1: openName }), [openName]);

  const followed = useRef(selected);
  useEffect(() => {
    if (selected === followed.current) return;
    followed.current = selected;
    goTo(indexOf(selected));
  });

  const navigation = { navigate: (name: string) => goTo(indexOf(name)) };
  return (
    <View
      testID={testID}
      style={styles.tabber}
      // The width is 0 while another screen covers this one.
      onLayout={({ nativeEvent }) => setPageWidth((last) => nativeEvent.layout.width || last)}
    >
      <TabberBar
        names={tabs.map(({ name }) => name)}
        open={open}
        highlighted={highlighted}
        width={width}
        offset={offset}
        pageWidth={pageWidth}
        onPress={goTo}
      />
      <SnapScroll
        ref={pager}
        itemSize={pageWidth}
        initialIndex={initial}
        offset={offset}
        // Pages between the old and the new tab aren't rendered.
        onMove={(position) => moveTo(position, isJumping.current)}
        onSettle={settle}
        style={styles.pager}
      >
        {tabs.map(({ name, children }, index) => (
          <View
            key={name}
            role="tabpanel"
            aria-label={name}
            aria-hidden={index !== open}
            style={isInView(index) ? styles.page : styles.otherPage}
          >
            <HasBackground value>
              {isMounted(index) &&
                (typeof children === 'function' ? children({ navigation }) : children)}
            </HasBackground>
          </View>
        ))}
      </SnapScroll>
    </View>
  );
}

/** Keeps track of the pages that are visible while the member swipes. */
function usePages(initial: number) {
  /** The index of the highlighted tab, which changes before the page has come to rest. */
  const [highlighted, setHighlighted] = useState(initial);
  /** The first and the last page that are partly visible. Both determine the height. */
  const [[first, last], setInView] = useState([initial, initial] as const);
  const [mounted, setMounted] = useState<ReadonlySet<number>>(() => new Set([initial]));

  /** Renders pages. Once rendered, they stay. */
  const mount = (...pages: number[]) =>
    setMounted((known) =>
      pages.every((page) => known.has(page)) ? known : new Set([...known, ...pages]),
    );

  return {
    highlighted,
    isInView: (page: number) => page >= first && page <= last,
    isMounted: (page: number) => mounted.has(page),
    mount,
    moveTo(position: number, isPassing: boolean) {
      setHighlighted(Math.round(position));
      // A page at rest may be less than a pixel off its position.
      const from = Math.floor(position + 0.005);
      const to = Math.ceil(position - 0.005);
      setInView((seen) => (seen[0] === from && seen[1] === to ? seen : [from, to]));
      if (!isPassing) mount(from, to);
    },
  };
}

const styles = StyleSheet.create({
  tabber: { flexGrow: 1, flexShrink: 1, alignSelf: 'stretch' },
  pager: { flexGrow: 1, flexShrink: 1 },
  page: { flexGrow: 1, flexShrink: 1 },
  // With its full height, lists in the page keep their scroll position.
  otherPage: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
});
