import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { textOf } from '../lib/records/textOf';
import { Dimensions } from '../ui/Dimensions';
import { SVG } from '../ui/icons/SVG';
import { type DropdownOption, KRDropdown } from '../ui/KRDropdown';
import { Text } from '../ui/Text';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';
import {
  type Choice,
  choose,
  type OpenActivity,
  openActivities,
  sectionsOf,
} from './activityFilter';

interface Option extends DropdownOption {
  /** Its name in the message that nothing was found. */
  title?: string;
}

const gray = Colors.textGray;
const allKinds: Option = { label: 'ALL ACTION TYPES', title: 'bonuses', itemColor: gray };
const kinds: Option[] = [
  allKinds,
  {
    label: 'USE TIME',
    value: 'app_usage',
    title: 'app usage bonuses',
    itemColor: Colors.activityPurple,
  },
  { label: 'GOALS', value: 'goal', title: 'goal bonuses', itemColor: Colors.activityBrown },
  {
    label: 'WATCHING ADS',
    value: 'ad_supported',
    title: 'ad supported bonuses',
    itemColor: Colors.teal2,
  },
  {
    label: 'PURCHASES',
    value: 'purchase',
    title: 'purchase bonuses',
    itemColor: Colors.activityGreen,
  },
];
const none: Option = { label: 'NONE', itemColor: gray };
const orders: Option[] = [
  none,
  { label: 'POINTS: HIGH TO LOW', value: 'descending', itemColor: gray },
  { label: 'POINTS: LOW TO HIGH', value: 'ascending', itemColor: gray },
];

/** Lists all activities in the member's apps, which can be filtered by kind and app and sorted by points. */
export function ActivityFilterTile() {
  const [kind, setKind] = useState(allKinds);
  const [order, setOrder] = useState(none);
  const [app, setApp] = useState(none);
  if (!Lib.AdTracking.adId()) return <HomeFeedEmptyTile />;

  const installed = Lib.Orbexa.Network.getInstalledApps();
  const apps = installed.map(({ id, title }) => ({
    label: textOf(title).toUpperCase(),
    value: String(id),
    title: textOf(title),
    itemColor: gray,
  }));
  const activities = choose(openActivities(installed), {
    kind: kind.value,
    appId: app.value,
    order: order.value as Choice['order'],
  });
  const filters = [
    { label: 'SHOW:', name: 'Filter', options: kinds, value: kind, choose: setKind },
    { label: 'SORT BY:', name: 'Sort', options: orders, value: order, choose: setOrder },
    { label: 'BY APP:', name: 'AppFilter', options: [none, ...apps], value: app, choose: setApp },
  ];
  return (
    <PlainTile
      icon={<SVG name="star_double" width={80} height={70} testID="ActivityFilter Tile Icon" />}
      title="Earn Points Your Way"
      subtitle="Use the filters below to find the types of activities you enjoy, and earn more points!"
      testID="ActivityFilterTileView"
    >
      {filters.map((filter, index) => (
        // An open dropdown must cover the filters below it.
        <View key={filter.label} style={[styles.filter, { zIndex: filters.length - index }]}>
          <Text style={[styles.label, { color: Theme.text() }]}>{filter.label}</Text>
          <KRDropdown
            data={filter.options}
            value={filter.value}
            borderRadius={3}
            onSelect={filter.choose}
            testID={`ActivityFilter:${filter.name}`}
          />
        </View>
      ))}
      <View style={styles.results}>
        {kind.value || app.value ? (
          <Matches activities={activities} kind={kind} app={app} />
        ) : (
          sectionsOf(activities).map((section) => (
            <View key={section.title} style={styles.section}>
              <Text role="heading" style={[styles.heading, { color: Theme.text() }]}>
                {section.title}
              </Text>
              <ScrollView nestedScrollEnabled style={styles.box}>
                <Rows activities={section.activities} />
              </ScrollView>
            </View>
          ))
        )}
      </View>
    </PlainTile>
  );
}

interface MatchesProps {
  activities: OpenActivity[];
  kind: Option;
  app: Option;
}

function Matches({ activities, kind, app }: MatchesProps) {
  if (activities.length) return <Rows activities={activities} />;
  return (
    <>
      <Text role="heading" style={[styles.heading, { color: Theme.text() }]}>
        Sorry
      </Text>
      <Text style={[styles.nothing, { color: Theme.text('sub') }]}>
        {`There are currently no ${kind.title} available for ${app.title || 'your apps'}.`}
      </Text>
    </>
  );
}

const Rows = ({ activities }: { activities: OpenActivity[] }) =>
  activities.map(({ appId, activity }, index) => (
    <Lib.ActivityButton
      key={`${appId} ${activity.guid}`}
      activity={activity}
      eventName="challenge_selected"
      listKey={`ActivityFilterList: ${index}`}
      testID="ActivityFilter"
    />
  ));

const styles = StyleSheet.create({
  filter: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    width: Dimensions.SCREEN_WIDTH - 80,
    marginBottom: 10,
  },
  label: { flex: 1, marginRight: 10, fontWeight: 'bold', lineHeight: 38, textAlign: 'right' },
  results: { alignSelf: 'stretch', marginTop: 10 },
  section: { marginBottom: 20 },
  // This height cuts off the third row, so that members see that the list scrolls.
  box: { maxHeight: 175 },
  heading: {
    marginBottom: 8,
    fontSize: 18,
    lineHeight: 24,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  nothing: { fontSize: 14, lineHeight: 20, textAlign: 'center' },
});
