import { useCallback, useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { useHandle } from '../../lib/useHandle';
import { useRedraw } from '../../lib/useRedraw';
import { useTrigger } from '../../lib/useTrigger';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { Ion } from '../../ui/icons/Ion';
import { RERiri } from '../../ui/icons/RERiri';
import { Text } from '../../ui/Text';
import type { RouteName } from './RouteRegistry';

interface Row {
  title: string;
  route?: RouteName | 'home';
  action?: () => void;
  icon?: { font: 'RERiri' | 'Ion' | 'FontAwesome'; name: string; color: string };
  /** Stands in the strip at the bottom. */
  isSmall?: boolean;
}

declare module '../../lib/Trigger' {
  interface Events {
    'Messages.fetchData': undefined;
  }
}

/** Everywhere that the member can go besides the home screen. */
export function MoreNavigation() {
  const [isReviewer, setReviewer] = useState(false);
  const [unread, setUnread] = useState(0);
  const update = useRedraw('Member.set');
  const [menu] = useState(() => ({ update }));
  useHandle('moreNav', menu);

  const fetchData = useCallback(() => {
    Lib.Member.isAppleReviewer(setReviewer);
    Lib.Message?.index(1, (messages) =>
      setUnread(messages.filter(({ viewed_at }) => !viewed_at).length),
    );
  }, []);
  useEffect(fetchData, [fetchData]);
  useTrigger('Messages.fetchData', fetchData, { skipIfFired: true });

  const rows = menuRows(isReviewer);
  return (
    <View style={styles.page}>
      <ScrollView testID="More Navigation Scroll">
        {rows
          .filter(({ isSmall }) => !isSmall)
          .map((row) => (
            <View key={row.title} testID={`More Nav > ${row.title}`}>
              <Pressable
                testID={row.title}
                role="link"
                aria-label={row.title}
                style={({ pressed }) => [styles.row, pressed && styles.pressed]}
                onPress={() => open(row)}
              >
                <View style={styles.icon}>{row.icon && <Icon {...row.icon} />}</View>
                <Text style={styles.title}>{row.title}</Text>
                {row.route === 'messages' && (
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
          .filter(({ isSmall }) => isSmall)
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
  Lib.Debug.log('routing:more', '_onPressRow', title, route);
  if (route) Lib.Router.goto(route, { source: 'more_navigation', fromMenu: true });
  else action?.();
}

export function menuRows(isReviewer: boolean): Row[] {
  const { Build, CheckPoints, Colors, Feature, Member, Program } = Lib;
  const main = Program.colors(1);
  const gray = Colors.mediumGray;
  const isOnboarding = Member.isOnboarding();
  const hasRosters = !Program.isCollegeTeam() && Feature.isAvailable('rosters');
  const hasAdTile = Member.current.feature_flags?.some(
    ({ name, value }) => name === 'ad_joe_tile' && value === 'visible',
  );
  const hasExtendedPlay =
    !Build.isIOS() && hasAdTile && CheckPoints.phase2Enabled() && !isOnboarding;
  const hasTrivia = Feature.isAvailable('trivia') && !isOnboarding;

  const rows: (Row | false | undefined)[] = [
    isReviewer && { title: 'Logout', action: () => Member.signout(), isSmall: true },
    { title: 'Home', route: 'home', icon: { font: 'RERiri', name: 'home', color: Colors.gold } },
    {
      title: 'My Device',
      route: 'my_profile',
      icon: { font: 'Ion', name: 'md-settings', color: main },
    },
    {
      title: 'My Points',
      route: 'points',
      icon: { font: 'FontAwesome', name: 'star', color: main },
    },
    {
      title: 'My Messages',
      route: 'messages',
      icon: { font: 'RERiri', name: 'mail', color: main },
    },
    {
      title: 'My Redemptions',
      route: 'redemptions',
      icon: { font: 'FontAwesome', name: 'gift', color: main },
    },
    Member.isDeveloper() && {
      title: 'My Gift Cards',
      route: 'gift_cards/claimed',
      icon: { font: 'FontAwesome', name: 'credit-card', color: main },
    },
    {
      title: 'Support',
      route: 'support_view',
      icon: { font: 'FontAwesome', name: 'comments', color: Colors.blue },
    },
    hasExtendedPlay && {
      title: 'Extended Play',
      route: 'ad_joe',
      icon: { font: 'RERiri', name: 'flash', color: gray },
    },
    { title: 'Rewards', route: 'prizes', icon: { font: 'RERiri', name: 'medal', color: gray } },
    hasTrivia && {
      title: 'Trivia',
      route: 'trivia/home',
      icon: { font: 'RERiri', name: 'help', color: gray },
    },
    {
      title: 'Contest Winners',
      route: 'winners',
      icon: { font: 'RERiri', name: 'flag', color: gray },
    },
    {
      title: 'Hourly Prize',
      route: 'hourly_prize',
      icon: { font: 'RERiri', name: 'clock', color: gray },
    },
    Program.isUniversal() && {
      title: 'Choose Team',
      route: 'team_picker',
      icon: { font: 'RERiri', name: 'usergrou', color: gray },
    },
    hasRosters && {
      title: 'Roster / Schedule',
      route: 'myteam',
      icon: { font: 'FontAwesome', name: 'calendar', color: gray },
    },
    hasRosters && {
      title: 'My Favorites',
      route: 'my_favorites',
      icon: { font: 'RERiri', name: 'heart', color: gray },
    },
    { title: 'Rules', route: 'rules', isSmall: true },
    { title: 'Terms', route: 'terms', isSmall: true },
    { title: 'Privacy', route: 'privacy', isSmall: true },
  ];
  const shown = rows.filter((row): row is Row => Boolean(row));
  return Feature.iosPrerelease() ? shown.filter(({ title }) => beforeRelease.has(title)) : shown;
}

const beforeRelease = new Set(['Home', 'My Device', 'Rules', 'Terms', 'Privacy']);

const fonts = { RERiri, Ion, FontAwesome };
function Icon({ font, name, color }: NonNullable<Row['icon']>) {
  const Glyph = fonts[font];
  return <Glyph name={name} size={22} color={color} />;
}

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
