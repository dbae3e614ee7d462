/*
 * Carousels, tabs, pagers and a wheel, filled with numbered slides and named pages. `slide` and
 * `page` build that content, so the entries differ mainly in the number of items and the props of
 * the container. Many containers have a horizontal margin of -15, which lets them reach 15 units
 * beyond their parent on both sides. The wheel needs state and is a component of its own.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Colors } from '../../../src/account/Colors';
import { Theme } from '../../../src/account/Theme';
import { Carousel } from '../../../src/ui/Carousel';
import { SupportCarousel } from '../../../src/ui/SupportCarousel';
import { Tabber } from '../../../src/ui/Tabber';
import { Text } from '../../../src/ui/Text';
import { ViewPager } from '../../../src/ui/ViewPager';
import { Wheel } from '../../../src/ui/Wheel';
import type { Shelf } from '../Shelf';

/**
 * Passed straight to `map` by the carousel, so the parameter must remain the item itself. The
 * label counts from one: 0 becomes 'Slide 1'.
 */
const slide = (index: number) => (
  <View
    key={index}
    style={{
      height: 160,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'white',
      borderRadius: 10,
    }}
  >
    <Text style={{ fontSize: 30 }}>{`Slide ${index + 1}`}</Text>
  </View>
);
/**
 * The height is a parameter so that pages can differ: switching from Roster at 150 to Schedule at
 * 300 shows how the tabs cope with a change of height.
 */
const page = (name: string, height: number) => ({
  name,
  children: (
    <View style={{ height, margin: 15, padding: 20, backgroundColor: 'white', borderRadius: 10 }}>
      <Text>{name}</Text>
    </View>
  ),
});

export const paging: Shelf = {
  carousel: () => (
    <View style={{ marginHorizontal: -15 }}>
      <Carousel itemWidth={352} firstItem={1}>
        {[0, 1, 2, 3].map(slide)}
      </Carousel>
    </View>
  ),
  tabs: () => (
    <View style={{ marginHorizontal: -15 }}>
      <Tabber tabs={[page('Roster', 150), page('Schedule', 300)]} selected="schedule" />
    </View>
  ),
  'tabs, three': () => (
    <View style={{ marginHorizontal: -15 }}>
      <Tabber width={332} tabs={['TOTAL', 'DAILY', 'RECENT'].map((name) => page(name, 80))} />
    </View>
  ),
  'tabs, five': () => (
    <View style={{ marginHorizontal: -15 }}>
      <Tabber
        tabs={['Gear', 'Gift Cards', 'Sweepstakes', 'Specials', 'Mine'].map((name) =>
          page(name, 80),
        )}
      />
    </View>
  ),
  'pager, dots': () => (
    <View style={{ height: 200, marginHorizontal: -15 }}>
      <ViewPager bar="dots" position="bottom" backgroundColor={Colors.teal2}>
        {[0, 1, 2].map((index) => (
          <View key={index} style={{ padding: 30 }}>
            {slide(index)}
          </View>
        ))}
      </ViewPager>
    </View>
  ),
  'pager, tabs': () => (
    <View style={{ height: 150, marginHorizontal: -15, backgroundColor: 'white' }}>
      <ViewPager bar="tabs" position="top">
        <Page tabLabel="One" />
        <Page tabLabel="Two" />
        <Page tabLabel="Three" />
      </ViewPager>
    </View>
  ),
  support: () => (
    <View style={{ marginHorizontal: -15 }}>
      <SupportCarousel activeColor={Theme.text('contrast')} inactiveColor={Theme.text()} />
    </View>
  ),
  wheel: () => <Ages />,
};

/**
 * The label is shown as content here, and as a prop of a direct child it is also within reach of
 * the pager for its tab bar.
 */
const Page = ({ tabLabel }: { tabLabel: string }) => (
  <Text style={{ padding: 20 }}>{tabLabel}</Text>
);

/**
 * A wheel of ages that enlarges the chosen one. The list has 98 entries, from 13 + 0 = 13 to 13 +
 * 97 = 110. `chosen` holds an index and not an age, so the initial 2 stands for 15. It has to
 * equal `firstItem`, or the wheel would start on one row and highlight another. `itemHeight` and
 * the height of the rendered row must both stay at 100, so that the positions the wheel computes
 * match the rows.
 */
function Ages() {
  const [chosen, setChosen] = useState(2);
  return (
    <Wheel
      data={Array.from({ length: 98 }, (_, index) => 13 + index)}
      itemHeight={100}
      height={230}
      firstItem={2}
      onSettle={setChosen}
      renderItem={({ item, index }) => (
        <View style={{ height: 100, justifyContent: 'center' }}>
          <Text
            style={{
              color: Theme.text(),
              fontWeight: 'bold',
              fontSize: index === chosen ? 60 : 44,
              opacity: index === chosen ? 1 : 0.4,
            }}
          >
            {item}
          </Text>
        </View>
      )}
    />
  );
}
