import { useEffect, useMemo, useRef } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { Dimensions } from './Dimensions';
import { Text } from './Text';

interface Props {
  names: readonly string[];
  open: number;
  highlighted: number;
  width: number;
  /** The scroll position of the pages. */
  offset: Animated.Value;
  pageWidth: number;
  onPress: (index: number) => void;
}

/** The names of the pages. A pill behind them follows the swipe. */
export function TabberBar({ names, open, highlighted, width, offset, pageWidth, onPress }: Props) {
  const bar = useRef<ScrollView>(null);
  const tabWidth = width / Math.min(names.length, 3);
  const colors = tabColors();
  const pill = Colors.readableBackground(colors.pill);
  // A pill behind a single name would look like a button.
  const isAlone = names.length === 1;
  const translateX = useMemo(
    () => Animated.multiply(offset, tabWidth / pageWidth),
    [offset, tabWidth, pageWidth],
  );

  // With more than three tabs, the bar scrolls to the open one.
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
                backgroundColor: pill,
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
                  { color: (!isAlone && colors.name) || Theme.text('sub') },
                  !Theme.isDefault() && styles.bold,
                  index === highlighted && !isAlone && { color: Colors.textOn(pill) },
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

/** Returns the colours of the edition. Only the gold bar needs dark names. */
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
      };
    default:
      return {
        bar: Colors.getGold(),
        pill: Colors.gold,
        name: Colors.textOn(Colors.getGold()),
      };
  }
}

const styles = StyleSheet.create({
  bar: { height: 40, marginVertical: 40, borderRadius: 20, overflow: 'hidden' },
  title: { marginBottom: 10 },
  pill: { position: 'absolute', height: 40, borderRadius: 20 },
  names: { flexDirection: 'row' },
  tab: { height: 40, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10 },
  name: { fontSize: 16 },
  bold: { fontWeight: 'bold' },
});
