import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Debug } from '../../lib/Debug';
import { offerwallFlag } from '../../lib/edition/offerwallFlag';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Icon, type IconSpec } from '../../ui/Icon';
import { Text } from '../../ui/Text';
import type { RouteName } from './RouteRegistry';

interface Row {
  title: string;
  route?: RouteName | 'home';
  action?: () => void;
  /** Rows without an icon are in the strip at the bottom. */
  icon?: IconSpec;
  color?: string;
}

declare module '../../lib/Trigger' {
  interface Events {
    'Messages.fetchData': undefined;
  }
}

/** The menu with the screens that the member can open. */
export function MoreNavigation() {
  const [isReviewer, setReviewer] = useState(false);
  const [unread, setUnread] = useState(0);

  const fetchData = () => {
    Lib.Member.isAppleReviewer().then(setReviewer);
    Lib.Message.index(1).then(
      (messages) => messages && setUnread(messages.filter(({ viewed_at }) => !viewed_at).length),
    );
  };
  useTrigger('Messages.fetchData', fetchData, { startNow: true });

  const rows = menuRows(isReviewer);
  return (
    <View style={styles.page}>
      <ScrollView testID="More Navigation Scroll">
        {rows
          .filter(({ icon }) => icon)
          .map((row) => (
            <View key={row.title} testID={`More Nav > ${row.title}`}>
              <Pressable
                testID={row.title}
                role="link"
                aria-label={
                  row.route === 'messages' && unread > 0
                    ? `${row.title}, ${unread} unread`
                    : row.title
                }
                style={({ pressed }) => [styles.row, pressed && styles.pressed]}
                onPress={() => open(row)}
              >
                <View style={styles.icon}>
                  {row.icon && (
                    <Icon spec={row.icon} size={22} color={row.color ?? Colors.mediumGray} />
                  )}
                </View>
                <Text style={styles.title}>{row.title}</Text>
                {row.route === 'messages' && unread > 0 && (
                  <View
                    testID="MessageBadge"
                    style={[styles.badge, { backgroundColor: Lib.Program.colors(2) }]}
                  >
                    <Text style={styles.badgeText}>{unread}</Text>
                  </View>
                )}
              </Pressable>
            </View>
          ))}
      </ScrollView>
      <View style={styles.footer}>
        {rows
          .filter(({ icon }) => !icon)
          .map((row) => (
            <Pressable
              key={row.title}
              testID={row.title}
              role="link"
              style={styles.cell}
              onPress={() => open(row)}
            >
              <Text style={styles.cellText}>{row.title}</Text>
            </Pressable>
          ))}
      </View>
    </View>
  );
}

function open({ title, route, action }: Row) {
  Debug.log('routing:more', '_onPressRow', title, route);
  if (route) Lib.Router.goto(route, { source: 'more_navigation', fromMenu: true });
  else action?.();
}

function menuRows(isReviewer: boolean): Row[] {
  const { Build, CheckPoints, Feature, Member, Program } = Lib;
  const main = Program.colors(1);
  const isOnboarding = Member.isOnboarding();
  const hasRosters = !Program.isCollegeTeam() && Feature.isAvailable('rosters');
  const hasExtendedPlay =
    !Build.isIOS() && offerwallFlag() === 'visible' && CheckPoints.phase2Enabled() && !isOnboarding;
  const hasTrivia = Feature.isAvailable('trivia') && !isOnboarding;

  const rows: (Row | false | undefined)[] = [
    isReviewer && { title: 'Logout', action: () => Member.signout() },
    { title: 'Home', route: 'home', icon: 'pika|home', color: Colors.gold },
    { title: 'My Device', route: 'my_profile', icon: 'ion|md-settings', color: main },
    { title: 'My Points', route: 'points', icon: 'fontawesome|star', color: main },
    { title: 'My Messages', route: 'messages', icon: 'pika|mail', color: main },
    { title: 'My Redemptions', route: 'redemptions', icon: 'fontawesome|gift', color: main },
    Member.isDeveloper() && {
      title: 'My Gift Cards',
      route: 'gift_cards/claimed',
      icon: 'fontawesome|credit-card',
      color: main,
    },
    { title: 'Support', route: 'support_view', icon: 'fontawesome|comments', color: Colors.blue },
    hasExtendedPlay && { title: 'Extended Play', route: 'ad_joe', icon: 'pika|flash' },
    { title: 'Rewards', route: 'prizes', icon: 'pika|medal' },
    hasTrivia && { title: 'Trivia', route: 'trivia/home', icon: 'pika|help' },
    { title: 'Contest Winners', route: 'winners', icon: 'pika|flag' },
    { title: 'Hourly Prize', route: 'hourly_prize', icon: 'pika|clock' },
    Program.isUniversal() && {
      title: 'Choose Team',
      route: 'team_picker',
      icon: 'pika|usergrou',
    },
    hasRosters && { title: 'Roster / Schedule', route: 'myteam', icon: 'fontawesome|calendar' },
    hasRosters && { title: 'My Favorites', route: 'my_favorites', icon: 'pika|heart' },
    { title: 'Rules', route: 'rules' },
    { title: 'Terms', route: 'terms' },
    { title: 'Privacy', route: 'privacy' },
  ];
  const shown = rows.filter((row): row is Row => Boolean(row));
  return Feature.iosPrerelease() ? shown.filter(({ title }) => beforeRelease.has(title)) : shown;
}

const beforeRelease = new Set(['Home', 'My Device', 'Rules', 'Terms', 'Privacy']);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 52,
    paddingHorizontal: 18,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#ddd',
  },
  pressed: { backgroundColor: '#f5f5f5' },
  icon: { width: 40 },
  title: { flex: 1, fontSize: 17, fontWeight: '100', color: '#333' },
  badge: {
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badgeText: { color: '#fff', fontSize: 16 },
  footer: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#ccc',
  },
  cell: { flex: 1, alignItems: 'center', paddingVertical: 16 },
  cellText: { color: '#777' },
});
