import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { limit } from '../../lib/limit';
import type { Offer } from '../../lib/records/OfferModel';
import { combinedPoints } from '../../lib/records/points';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Store } from '../../lib/Store';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Image } from '../../ui/Image';
import { OptionsModal } from '../../ui/OptionsModal';
import { Text } from '../../ui/Text';
import { ConfirmInstall } from './ConfirmInstall';
import { ImpressionPixel } from './ImpressionPixel';
import { InstallAttempt, type InstallProgress, noInstall } from './InstallAttempt';
import { InstallNotes } from './InstallNotes';

declare module '../../lib/Store' {
  interface StoredValues {
    /** The member has agreed that we record which apps they install. */
    grantedExistingAppsPermissions: boolean;
  }
}

interface Props {
  offer: Offer & { click_ping_url?: string | null };
  /** The points on the button, instead of the offer's own. */
  points?: number;
  /** If this is false, a press opens the offer's screen instead of installing. */
  canInstall?: boolean;
  /** The app is for a battle. The notes about the install are hidden. */
  appBattle?: boolean;
  /** The caller reports that the offer was shown. */
  suppressImpression?: boolean;
}

/** The button that installs an offer's app, with notes below. */
export function InstallButton({
  offer,
  points = 0,
  canInstall = true,
  appBattle = false,
  suppressImpression = false,
}: Props) {
  const [progress, setProgress] = useState<InstallProgress>(noInstall);
  const [isBack, setBack] = useState(false);
  const [isStarted] = useState(() => Lib.AppInstall.isStarted(offer));
  const [couldEarn] = useState(() => Lib.Orbexa.Usage.canToday(offer));
  const installAttempt = useRef<InstallAttempt>(undefined);
  useEffect(() => () => installAttempt.current?.giveUp(), []);

  const { state, secondsLeft, note } = progress;
  const hasClicked = state !== 'ready';
  useTrigger('App.resume', () => state === 'installing' && setBack(true));
  useTrigger('app_install_cancelled', () => {
    if (isBack && !Lib.AppInstall.isStarted(offer)) {
      setProgress(noInstall);
      setBack(false);
    }
  });

  // iPhones don't tell when the app is installed, so the member has to confirm it.
  if (isStarted || (isBack && Lib.Build.isIOS())) return <ConfirmInstall offer={offer} />;

  const install = () => {
    installAttempt.current = new InstallAttempt(offer, setProgress);
  };
  const press = () => {
    Lib.Event.track('orbexa_install_pressed');
    if (!canInstall) Lib.Router.goto('offer_detail', { offer, autoPress: true });
    else if (!Lib.Orbexa.Offer.canInstallNew()) askToUseApps();
    else if (!Lib.Orbexa.Usage.canToday(offer)) offerOthers();
    else if (needsApproval()) askForApproval(install);
    else install();
  };
  const canEarn = Lib.Orbexa.Usage.canToday(offer);
  const isDisabled = hasClicked || !canEarn;
  const ownPoints = couldEarn ? combinedPoints(offer.point_potential) : 0;
  const label = {
    ready: labelOf(offer, canEarn),
    checking: `Checking...${secondsLeft}`,
    installing: isBack ? 'Confirming Install...' : 'Installing...',
    unavailable: 'Unavailable',
  }[state];

  return (
    <View style={styles.column}>
      {note && <Text style={[styles.note, { color: Theme.text('sub') }]}>{note}</Text>}
      <AwesomeButton
        testID="Install Button"
        text={label}
        theme={hasClicked ? 'placeholder' : 'primary'}
        disabled={isDisabled}
        points={hasClicked ? 0 : points || ownPoints}
        onPress={() => installOnce(press)}
      />
      <InstallNotes offer={offer} isFull={canInstall && !appBattle} />
      {hasClicked && offer.click_ping_url && (
        <Image source={{ uri: offer.click_ping_url }} style={styles.ping} />
      )}
      {canInstall && !suppressImpression && <ImpressionPixel offer={offer} />}
    </View>
  );
}

const installOnce = limit(1000, 'first until quiet', (press: () => void) => press());

function labelOf({ campaign_type, call_to_action }: Offer, canEarn: boolean) {
  if (campaign_type === 'app_battle') return 'Install & Battle';
  return canEarn ? call_to_action || 'Try it now!' : 'Daily Limit Reached';
}

function askToUseApps() {
  Lib.Event.track('orbexa_usage_needed');
  const isOldHome = Lib.Mentorix.getHomeRoute() === 'home_feed6';
  Lib.Modals.confirm(
    'You need to use your existing apps first.',
    "You can't install yet...",
    () =>
      Lib.Router.goto(isOldHome ? 'my_downloaded_apps' : 'myapps', { source: 'install_button' }),
    'Use My Apps',
    undefined,
    'Not Now',
  );
}

function offerOthers() {
  Lib.Event.track('orbexa_no_longer_available');
  const showMore = () => Lib.Router.goto('myapps', { source: 'install_button', page: 2 });
  Lib.Modals.fork('Sorry', 'This offer is no longer available.', [
    { title: 'See More Apps?', callback: showMore },
  ]);
}

const needsApproval = () =>
  !Lib.Build.isIOS() &&
  !Lib.CheckPoints.has_installed_apps() &&
  !Store.get('grantedExistingAppsPermissions', false);

function askForApproval(onApproved: () => void) {
  const decline = () => Lib.Event.track('declined_existing_apps_reporting');
  const approve = () => {
    Store.set('grantedExistingAppsPermissions', true);
    Lib.Event.track('approved_existing_apps_reporting');
    onApproved();
  };
  Lib.Modals.component(
    <OptionsModal
      isSmall
      title="Approval Needed"
      subtitle="To properly award you points, we need to record which apps you install. We won’t do it without your approval first."
      disclaimer="No approval....No rewards 😞"
      eventName="existing_apps_permissions_modal_viewed"
      options={[
        { text: 'No Thanks', buttonType: 'gray', theme: 'decline', onPress: decline },
        {
          text: 'Approve',
          buttonType: Colors.programButtonType(),
          theme: 'primary',
          onPress: approve,
        },
      ]}
    />,
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', alignItems: 'center' },
  note: { fontSize: 10, marginHorizontal: 30, textAlign: 'center' },
  // Takes no space in the layout, so that the countdown doesn't move.
  ping: { position: 'absolute', width: 1, height: 1 },
});
