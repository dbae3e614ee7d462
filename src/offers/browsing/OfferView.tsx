/*
 * Shows a single offer, either handed in by the caller or loaded by its id. `OfferView` settles
 * which offer that is and covers the states without one, and `loadOffer` finds the requested offer
 * or a featured one. `OfferContent` then draws it, with the install button before the install and
 * the progress after it, and keeps track of whether the member has just hidden it. An offer that
 * is handed in skips the loading altogether.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { isRecord } from '../../lib/records/isRecord';
import type { Offer } from '../../lib/records/OfferModel';
import { useServerData } from '../../lib/server/useServerData';
import { isOlderThan } from '../../lib/time/isOlderThan';
import { RERiri, type RERiriName } from '../../ui/icons/RERiri';
import { ListStatus } from '../../ui/List';
import { Text } from '../../ui/Text';
import { ImpressionPixel } from '../store/ImpressionPixel';
import { InstallButton } from '../store/InstallButton';
import { HideButton } from './HideButton';
import { OfferHeader } from './OfferHeader';
import { OfferSkeleton } from './OfferSkeleton';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    offer: Loaded;
  }
}

export interface OfferViewProps {
  /** The offer to show without loading it. Texts, which come from links, are ignored. */
  offer?: Offer;
  /** The offer to load. Without this and `offer`, a featured offer is shown. */
  offer_id?: number | string;
  /** Shows another offer if this one is no longer available. */
  load_fallback?: boolean;
  /**
   * Passed on unchanged with the request for the offer, as is `respect_live`. Both are part of the
   * key, so a change loads the offer again.
   */
  respect_cap?: unknown;
  respect_live?: unknown;
  /** Shows the offer as a tile with a banner. Without an offer, the tile is empty. */
  featured?: boolean;
  /** Hides the banner. */
  introduction?: boolean;
  /** The app was removed from the phone. */
  inactive?: boolean;
  /** Shows developers how the offer's app would look once it is installed. */
  preview?: InstalledApp;
  /**
   * Only handed on to `OfferProgress`, so it has no effect before the install.
   */
  testMode?: boolean;
  /** Shows the install button even if the app is installed. */
  hideProgress?: boolean;
}

/**
 * One offer: the install button, and after the install the activities and points of the app.
 * `OfferDetailView` shows it as a screen.
 */
export function OfferView({ offer, offer_id, ...props }: OfferViewProps) {
  const { load_fallback, respect_cap, respect_live } = props;
  // A link can put a text such as "x" here, which `isRecord` turns away. An object without an id
  // is ignored too, and the offer is then loaded as if none had been given.
  const given = isRecord(offer) && offer.id ? (offer as Offer) : undefined;
  // Accepts digits only: "8" becomes 8, while "../1" and a missing id become undefined and lead to
  // a featured offer. This keeps other text from a link out of the request.
  const id = /^\d+$/.test(String(offer_id)) ? Number(offer_id) : undefined;
  const params = { respect_cap, respect_live };
  // The key holds everything that `loadOffer` depends on, so each combination has its own result.
  const list = useServerData(
    ['offer', id, params, load_fallback],
    () => loadOffer(id, params, load_fallback),
    // Another offer could take the place of the one whose app the member has just installed.
    { enabled: !given, refreshOnReturn: false },
  );
  const loaded = list.data;
  const shown = given ?? loaded?.offer;

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, on mount
  useEffect(() => {
    // Runs before any loading has finished, so an offer known only by its `offer_id` is tracked as
    // "unknown".
    Lib.Event.track('orbexa_detail_view', {
      id: given?.id ?? 'unknown',
      type: Lib.Orbexa.Install.forOffer(given) ? 'installed_app' : 'offer',
    });
  }, []);

  // Placed after the hooks, which must run in the same order on each render.
  if (Lib.Feature.iosPrerelease()) return null;
  // The key gives each offer its own `OfferContent`. Without it, the hidden state of one offer
  // would carry over to the next one shown in its place.
  if (shown) {
    return (
      <OfferContent key={shown.id} {...props} offer={shown} unavailable={loaded?.unavailable} />
    );
  }
  // A tile without an offer stays empty in each remaining case: while loading, after a failure and
  // when nothing was found.
  if (props.featured) return null;
  // A result without an offer is a finished search that found nothing. With no result at all,
  // `ListStatus` below takes over.
  if (loaded) return <Notice icon="star" text="This offer is not available." />;
  return <ListStatus list={list} skeleton={<OfferSkeleton />} what="The offer" />;
}

interface Loaded {
  offer?: Offer;
  /** The requested offer, when another one is shown instead. */
  unavailable?: Offer;
}

/**
 * Looks for the requested offer first and for a featured one second. An object is a final answer,
 * even an empty one; null or undefined means that there is no answer to show, and the caller
 * treats it as not loaded.
 */
async function loadOffer(
  id: number | undefined,
  params: object,
  hasFallback = false,
): Promise<Loaded | null | undefined> {
  const { Offer } = Lib.Orbexa;
  const wanted = id ? await Offer.get(id, params) : undefined;
  // Null becomes an empty result, which shows the note that the offer isn't available. Undefined
  // is passed on as it is. In both cases no replacement is looked for, even with `hasFallback`.
  if (id && !wanted) return wanted === null ? {} : undefined;
  // Only an explicit `false` counts as unavailable; a missing flag doesn't. Without a fallback, an
  // unavailable offer is shown all the same.
  if (wanted && (wanted.available !== false || !hasFallback)) return { offer: wanted };
  const others = await Offer.index({ limit: 20 });
  // With offers 8 and 7 in the list and 8 requested, 7 is chosen. Without a request nothing is
  // excluded, and the first featureable offer wins.
  const featured = others?.result.find((other) => other.featureable && other.id !== wanted?.id);
  // `unavailable` is set only when a requested offer is being replaced, which brings up the
  // apology above the new one. If no offer is featureable, `offer` stays undefined and the screen
  // says that it isn't available.
  return others && { offer: featured, unavailable: wanted ?? undefined };
}

interface ContentProps extends OfferViewProps {
  offer: Offer;
  unavailable?: Offer;
}

function OfferContent({ offer, unavailable, preview, ...props }: ContentProps) {
  const { featured, introduction, inactive, testMode, hideProgress } = props;
  const { Install, Network, OfferProgress } = Lib.Orbexa;
  // Kept here so that the note replaces the offer right after the tap, without waiting for
  // `trackBlacklist`.
  const [isHidden, setHidden] = useState(false);
  // Gets the same check as `offer`, since anything but an object can't stand in for an installed
  // app.
  const previewed = isRecord(preview) ? (preview as InstalledApp) : undefined;
  const app = previewed ?? Install.forOffer(offer);
  // The network can know of an install for which `forOffer` returns no app. Progress is then
  // shown, while the header still lists the possible points.
  const isInstalled = Boolean(app) || Network.hasInstalled(offer);
  const hide = () => {
    // An offer without an app can be hidden at once. For an app that is 10 days old and hasn't met
    // the minimum use, the alert appears and nothing is tracked or hidden.
    if (app && isTooEarly(app)) {
      Lib.Modals.alert(
        "You need to use the app 3 times before hiding. It will disappear in 7 days if it doesn't get approved by the sponsor.",
        "Can't hide yet",
      );
      return;
    }
    Lib.Orbexa.Offer.trackBlacklist(offer, 'hidden_by_user');
    setHidden(true);
  };

  // Checked first, so that the confirmation stays visible whatever the conditions below would
  // decide.
  if (isHidden) return <Notice icon="eye-off" text="Ok, we will not show you this again." />;
  if (featured && !offer.featureable) return null;
  // An active bonus blocks offers of this type only before the install, so a member who already
  // has the app can still see its progress.
  if (Lib.Bonus.active() && offer.campaign_type === 'cpa' && !isInstalled) {
    return <Notice icon="star" text="This offer is not available while a bonus is active." />;
  }
  // `InstallButton` is told to suppress its impression because `ImpressionPixel` at the end takes
  // care of it, and only while there is no app. Progress needs an install and a rewarded offer;
  // otherwise the install button is shown, even for an installed app.
  return (
    <View style={styles.column}>
      {featured && !introduction && <Text style={styles.featured}>FEATURED OFFER</Text>}
      {unavailable && (
        <View style={styles.unavailable}>
          <Text style={styles.sorry}>Sorry,</Text>
          <Text style={styles.reason}>{unavailable.display_title} is no longer available 😞</Text>
          <Text style={styles.reason}>Here is another great option for you.</Text>
        </View>
      )}
      <OfferHeader offer={offer} installedApp={app} />
      {!app && <TrialBonus offer={offer} />}
      {isInstalled && offer.rewarded && !hideProgress ? (
        <OfferProgress
          offer={offer}
          installedApp={app ?? undefined}
          inactive={inactive}
          preview={previewed}
          testMode={testMode}
        />
      ) : (
        <InstallButton offer={offer} suppressImpression />
      )}
      <HideButton installedApp={app} confirm={hide} />
      {!app && <ImpressionPixel offer={offer} />}
    </View>
  );
}

/** In the first month after its install, an app has to be used before it can be hidden. */
const isTooEarly = (app: InstalledApp) =>
  !isOlderThan(app.created_at, 30) && !Lib.Orbexa.Install.min_usage_met(app);

const trialGreen = Colors.darkened(Colors.green);

function TrialBonus({ offer }: { offer: Offer }) {
  // Offers get neither the promise of a trial bonus nor the note about eligibility unless a bonus
  // is active and onboarding is over.
  if (!Lib.Bonus.active() || Lib.Member.isOnboarding()) return null;
  const sub = { color: Theme.text('sub') };
  if (offer.no_messaging_bonuses) {
    return <Text style={[styles.notEligible, sub]}>NOT ELIGIBLE FOR TODAY'S TRIAL BONUS</Text>;
  }
  // One element is enough for both sides of the title, since React elements are immutable and can
  // be rendered more than once.
  const star = <RERiri name="star" size={25} color={Colors.getGold()} />;
  return (
    <View style={styles.bonus}>
      <View style={styles.row}>
        {star}
        <Text style={[styles.trial, { color: Theme.isDefault() ? Colors.green : trialGreen }]}>
          TRIAL BONUS
        </Text>
        {star}
      </View>
      <Text style={[styles.hint, sub]}>
        * Install and use this game to be eligible for today's trial bonus
      </Text>
    </View>
  );
}

/**
 * Fills the place of the offer with an icon and one sentence, for the states in which there is
 * nothing to install or to follow.
 */
const Notice = ({ icon, text }: { icon: RERiriName; text: string }) => (
  <View style={styles.notice}>
    <RERiri name={icon} size={40} color={Theme.text('sub')} />
    <Text style={[styles.noticeText, { color: Theme.text('sub') }]}>{text}</Text>
  </View>
);

/**
 * The colour in `trial` is overridden by the one that `TrialBonus` adds after it, because later
 * styles win.
 */
const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', alignItems: 'center' },
  featured: {
    alignSelf: 'stretch',
    padding: 8,
    backgroundColor: Colors.gold,
    color: Colors.brown,
    fontWeight: 'bold',
    letterSpacing: 5,
    textAlign: 'center',
  },
  unavailable: { alignSelf: 'stretch', padding: 15, backgroundColor: Colors.lightBlueBG },
  sorry: { fontSize: 18, fontWeight: 'bold', textAlign: 'center' },
  reason: { marginTop: 4, fontSize: 16, textAlign: 'center' },
  bonus: { alignItems: 'center', marginBottom: 10, paddingHorizontal: 30 },
  row: { flexDirection: 'row', alignItems: 'center' },
  trial: {
    marginHorizontal: 10,
    color: Colors.darkened(Colors.green),
    fontSize: 30,
    fontWeight: 'bold',
  },
  hint: { fontSize: 14, textAlign: 'center' },
  notEligible: { marginHorizontal: 30, fontSize: 18, fontWeight: 'bold', textAlign: 'center' },
  notice: { alignItems: 'center', justifyContent: 'center', minHeight: 300, padding: 30 },
  noticeText: { marginTop: 10, fontSize: 16, textAlign: 'center' },
});
