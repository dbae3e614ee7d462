import { type ReactNode, type RefObject, useEffect, useMemo, useRef, useState } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { HasBackground } from './Background';
import { Dimensions } from './Dimensions';
import { type SnapHandle, SnapScroll } from './SnapScroll';
import { Text } from './Text';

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
  /** Name of the tab to open, in any case; the first one otherwise. */
  selected?: string;
  /** Of the bar. */
  width?: number;
  testID?: string;
}

/** Pages side by side under a bar of their names. What is in view sets the height. */
export function Tabber(props: Props) {
  const visited = useRef<string>(undefined);
  if (!props.tabs.length) return <View />;
  // Other tabs are another set of pages.
  return <Tabs key={props.tabs.map(({ name }) => name).join()} visited={visited} {...props} />;
}

interface TabsProps extends Props {
  /** The tab that the member has gone to. It stays open when others come or go. */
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
  /** The tab under the pill, which is on its way before the page has come to rest. */
  const [lit, setLit] = useState(initial);
  const [drawn, setDrawn] = useState<ReadonlySet<number>>(() => new Set([initial]));
  /** The first and the last page of which the member sees something: both need their height. */
  const [inView, setInView] = useState([initial, initial] as const);
  const [pageWidth, setPageWidth] = useState(Dimensions.SCREEN_WIDTH);
  const pager = useRef<SnapHandle>(null);
  const offset = useRef(new Animated.Value(initial * pageWidth)).current;
  const isJumping = useRef(false);

  const goTo = (index: number) => {
    isJumping.current = index !== open;
    draw(index);
    pager.current?.scrollTo(index);
  };
  const settle = (index: number) => {
    isJumping.current = false;
    draw(index);
    setOpen(index);
    visited.current = tabs[index]?.name;
  };
  const follow = (position: number) => {
    setLit(Math.round(position));
    // A page at rest may be off by less than a pixel.
    const first = Math.floor(position + 0.005);
    const last = Math.ceil(position - 0.005);
    setInView((seen) => (seen[0] === first && seen[1] === last ? seen : [first, last]));
    // Pages that a jump only passes stay undrawn.
    if (!isJumping.current) draw(first, last);
  };
  // A page is drawn when it first comes into view, and then stays.
  const draw = (...indices: number[]) =>
    setDrawn((known) =>
      indices.every((i) => known.has(i)) ? known : new Set([...known, ...indices]),
    );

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
      // Behind another screen it has no width at all.
      onLayout={({ nativeEvent }) => setPageWidth((last) => nativeEvent.layout.width || last)}
    >
      <TabBar
        names={tabs.map(({ name }) => name)}
        open={open}
        lit={lit}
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
        onMove={follow}
        onSettle={settle}
        style={styles.pager}
      >
        {tabs.map(({ name, children }, index) => (
          <View
            key={name}
            role="tabpanel"
            aria-label={name}
            aria-hidden={index !== open}
            style={index >= inView[0] && index <= inView[1] ? styles.page : styles.otherPage}
          >
            <HasBackground value>
              {drawn.has(index) &&
                (typeof children === 'function' ? children({ navigation }) : children)}
            </HasBackground>
          </View>
        ))}
      </SnapScroll>
    </View>
  );
}

interface TabBarProps {
  names: readonly string[];
  open: number;
  lit: number;
  width: number;
  /** How far the pages have been moved. */
  offset: Animated.Value;
  pageWidth: number;
  onPress: (index: number) => void;
}

function TabBar({ names, open, lit, width, offset, pageWidth, onPress }: TabBarProps) {
  const bar = useRef<ScrollView>(null);
  const tabWidth = width / Math.min(names.length, 3);
  const colors = tabColors();
  // Nothing to choose: a pill would look like a button.
  const isAlone = names.length === 1;
  const translateX = useMemo(
    () => Animated.multiply(offset, tabWidth / pageWidth),
    [offset, tabWidth, pageWidth],
  );

  // With more than three tabs the bar scrolls along.
  useEffect(() => bar.current?.scrollTo({ x: (open - 1) * tabWidth }), [open, tabWidth]);

  return (
    <View
      style={[
        styles.bar,
        {
          width,
          marginLeft: width < Dimensions.SCREEN_WIDTH - 30 ? 40 : 15,
          backgroundColor: isAlone ? 'transparent' : colors.bar,
        },
        isAlone && styles.title,
      ]}
    >
      <ScrollView ref={bar} horizontal showsHorizontalScrollIndicator={false} bounces={false}>
        {!isAlone && (
          <Animated.View
            style={[
              styles.pill,
              {
                width: tabWidth,
                backgroundColor: Colors.ground(colors.pill),
                transform: [{ translateX }],
              },
            ]}
          />
        )}
        <View role="tablist" style={styles.names}>
          {names.map((name, index) => (
            <Pressable
              key={name}
              role="tab"
              aria-selected={index === open}
              onPress={() => onPress(index)}
              style={[styles.tab, { width: tabWidth }]}
            >
              <Text
                numberOfLines={1}
                style={[
                  styles.name,
                  { color: colors.name ?? Colors.lightGray },
                  !Theme.isDefault() && styles.bold,
                  index === lit && !isAlone && styles.litName,
                ]}
              >
                {name}
              </Text>
            </Pressable>
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

/** The names are pale but for a bar that is pale itself. */
function tabColors(): { bar: string; pill: string; name?: string } {
  if (Lib.Program.league()) return { bar: Colors.mediumNavy, pill: Colors.lightNavy };
  switch (Lib.Program.current.slug) {
    case 'track-perks':
      return { bar: Colors.red, pill: Colors.contrastColor(true) };
    case 'my-lustre-perks':
      return { bar: Colors.lpMauveDark, pill: Colors.lpDustyRose };
    case 'gleam-play':
      return {
        bar: Theme.isDefault() ? Colors.gpGreenDark : Colors.gray8,
        pill: Colors.gpGreenLight,
        name: Theme.text('sub'),
      };
    default:
      return { bar: Colors.getGold(), pill: Colors.gold };
  }
}

const styles = StyleSheet.create({
  tabber: { flexGrow: 1, flexShrink: 1, alignSelf: 'stretch' },
  pager: { flexGrow: 1, flexShrink: 1 },
  page: { flexGrow: 1, flexShrink: 1 },
  // Lists in it keep their height, and so their place.
  otherPage: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
  bar: { height: 40, marginVertical: 40, borderRadius: 20, overflow: 'hidden' },
  title: { marginBottom: 10 },
  pill: { position: 'absolute', height: 40, borderRadius: 20 },
  names: { flexDirection: 'row' },
  tab: { height: 40, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10 },
  name: { fontSize: 16 },
  bold: { fontWeight: 'bold' },
  litName: { color: Colors.offWhite },
});
