/*
 * Loads offers for one place in the app and shows a featured app, a legend for the badges and a
 * grid. `MoreApps` owns the loading and picks one state for each render: the page for a missing
 * advertising id, a retry note, a skeleton, the offers or a footer. `Offers` chooses the featured
 * one, which also stays in the grid below. A pull on the page and the events in `refreshOn` both
 * load the list again.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { OfferModel } from '../../lib/records/OfferModel';
import { combinedPoints } from '../../lib/records/points';
import { useServerData } from '../../lib/server/useServerData';
import { useViewed } from '../../lib/tracking/useViewed';
import { AdIdPage } from '../../partners/tracking/AdIdPage';
import { PointsBubble } from '../../rewards/PointsBubble';
import { DidNotLoad } from '../../ui/DidNotLoad';
import { Dimensions } from '../../ui/Dimensions';
import { Empty } from '../../ui/Empty';
import { SVG } from '../../ui/icons/SVG';
import { Page } from '../../ui/Page';
import { Row } from '../../ui/Row';
import { Text } from '../../ui/Text';
import type { OffersReply } from '../Offer';
import { openOffer } from '../openOffer';
import { AppIconCTA } from './AppIconCTA';
import { postBack } from './DevOptionsButton';
import { FeaturedAppHeader } from './FeaturedAppHeader';
import { MoreAppsSkeleton } from './MoreAppsSkeleton';
import { StarBadge } from './StarBadge';

/**
 * Interfaces with the same name merge, so this adds the type of the data kept under the `offers`
 * key to those that other files declare.
 */
declare module '../../lib/server/useServerData' {
  interface ServerData {
    offers: OffersReply;
  }
}

interface Props {
  /** Where the member came from. */
  source?: string;
  /** The place where the offers are shown, for the offer network. */
  fill_location?: string;
  /** Shows nothing instead of a note when there are no offers. */
  noFooter?: boolean;
}

/** Words in the titles of popular games. */
const favourites = /Cookie|Candy|Gem|Crush|Pop|Jewel|Jelly|Match|Solitaire/;

/** The apps that the member can install for points, with a popular one on top. */
export function MoreApps({ source = '', fill_location = 'more_apps', noFooter = false }: Props) {
  // The place is part of the key because the request depends on it: two places must not share one
  // list.
  const { data, hasFailed, refresh, isRefreshing } = useServerData(
    ['offers', fill_location],
    () => Lib.Orbexa.Offer.index({ limit: 20, fill_location }),
    {
      refreshOn: ['advertising_id.changed', 'Orbexa.Offer.blacklisted', 'Orbexa.install_created'],
    },
  );
  useViewed('more_apps_viewed', { source });

  // This return has to stay below the hooks. React needs the same hooks in the same order on each
  // render, and the advertising id can appear between two renders.
  if (!Lib.AdTracking.adId()) return <AdIdPage />;
  const offers = data?.result ?? [];
  // A capped reply leads to the footer even if it contains offers.
  const isCapped = data?.fill_status === 'daily_ongoing_usage_capped';
  const renderContent = () => {
    // A failure replaces the content only when there is nothing to show, so a list that has
    // already loaded stays visible when a later refresh fails. During a retry the skeleton takes
    // the place of the error note.
    if (!data && hasFailed && !isRefreshing) {
      return <DidNotLoad what="The list of apps" onRetry={refresh} />;
    }
    if (!data) return <MoreAppsSkeleton />;
    if (offers.length && !isCapped) return <Offers offers={offers} />;
    // Reached when the list is empty or capped. `noFooter` suppresses both kinds of note, because
    // `false` renders nothing.
    return !noFooter && <Footer isCapped={isCapped} />;
  };

  return (
    <Page onRefresh={refresh} isRefreshing={isRefreshing} testID="MoreApps">
      <Text role="heading" style={[styles.title, { color: Theme.text() }, Theme.textShadow()]}>
        Play More, Earn More Points
      </Text>
      <Text style={[styles.limit, { color: Theme.text('sub') }]}>LIMIT 5 INSTALLS PER DAY</Text>
      {renderContent()}
      {Lib.Member.isDeveloper() && (
        <Text style={[styles.dev, { color: Theme.text('sub') }]} onPress={() => installAll(offers)}>
          [DEV]: Install All Offers
        </Text>
      )}
    </Page>
  );
}

function Offers({ offers }: { offers: readonly OfferModel[] }) {
  // The first match in the order of the reply wins: with "Word Harbor" before "Gem Canyon", the
  // latter is featured. The pattern is case-sensitive, and it has no `g` flag, so `test` keeps no
  // position between titles.
  const featured = offers.find(({ display_title }) => favourites.test(display_title ?? ''));
  // When no title matches, the first offer takes the featured place. The header and the summary
  // both use this same offer.
  const first = featured ?? offers[0];
  return (
    <>
      {first && (
        <Row item={first} renderItem={(offer) => <FeaturedAppHeader featuredOffer={offer} />} />
      )}
      {first && <Summary offer={first} />}
      <View style={styles.grid}>
        {offers.map((offer) => (
          <View key={offer.id} style={styles.cell}>
            <AppIconCTA
              offer={offer}
              tile_size={Dimensions.SCREEN_WIDTH / 4 + 15}
              onPress={() => openOffer(offer)}
            />
          </View>
        ))}
      </View>
    </>
  );
}

/** Explains the badges in the grid. */
function Summary({ offer }: { offer: OfferModel }) {
  const color = Theme.text();
  // The bonus badge is explained only to members who are past onboarding, the same condition under
  // which `TrialBonus` in the offer view appears.
  const hasBonus = Boolean(Lib.Bonus.active()) && !Lib.Member.isOnboarding();
  // With a bonus, two hints and two badges share one row, so the text shrinks from 14 to 12
  // points.
  const size = hasBonus ? 12 : 14;
  return (
    <View style={styles.summary}>
      <View style={styles.row}>
        <PointsBubble points={combinedPoints(offer.point_potential)} style={styles.pill} />
        <Text style={[styles.hint, { color }]}>Total Possible Points</Text>
      </View>
      <View style={styles.row}>
        <SVG name="dollar_circle" size={25} fills={Colors.green3} />
        <Text style={[styles.hint, { color, fontSize: size }]}>Purchases Available</Text>
        {hasBonus && (
          <>
            <StarBadge style={styles.badge} />
            <Text style={[styles.hint, { color, fontSize: size }]}>Install Bonus Eligible</Text>
          </>
        )}
      </View>
    </View>
  );
}

function Footer({ isCapped }: { isCapped: boolean }) {
  const supply = 'Limited offer availability due to supply.';
  if (!isCapped) return <Empty icon="pika|star" message={supply} />;
  // The notes double as React keys below, so each text has to be different.
  const notes = [
    supply,
    'Check back tomorrow!',
    '* We track apps installed on your device so we can make sure we are giving you fresh offers.',
  ];
  return (
    <View style={styles.footer}>
      {notes.map((note) => (
        <Text key={note} style={[styles.note, { color: Theme.text('sub') }]}>
          {note}
        </Text>
      ))}
    </View>
  );
}

/**
 * Starts the installs of all offers without waiting for one another, and leaves the page before
 * any of them has finished. `postBack` runs later, separately for each install that yields an app.
 */
function installAll(offers: readonly OfferModel[]) {
  for (const offer of offers) {
    Lib.Orbexa.Install.create(offer, true).then((app) => app && postBack(app));
  }
  Lib.Router.back();
}

/**
 * Three cells of 33.33% fill 99.99% of the grid, so three fit in a row before it wraps. On a
 * screen 400 points wide a tile measures 400 / 4 + 15 = 115 points, and the title gets 28 points;
 * at 399 it drops to 24.
 */
const styles = StyleSheet.create({
  title: {
    marginHorizontal: 20,
    // The title has to fit on one line.
    fontSize: Dimensions.SCREEN_WIDTH < 400 ? 24 : 28,
    lineHeight: 34,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  limit: { marginTop: 8, marginBottom: 15, fontSize: 11, fontWeight: 'bold' },
  summary: { marginTop: 20, marginBottom: 15 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginBottom: 10 },
  pill: { width: 'auto', minWidth: 70, padding: 5, paddingHorizontal: 10 },
  hint: { marginLeft: 8, fontSize: 14 },
  badge: { marginLeft: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'stretch' },
  cell: { width: '33.33%', alignItems: 'center' },
  footer: { padding: 30 },
  note: { marginBottom: 10, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  dev: { padding: 15 },
});
