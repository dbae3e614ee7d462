import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import type { Offer } from '../../lib/records/OfferModel';
import { LoadingDots } from '../../ui/LoadingDots';
import { InstalledAppDetail } from './InstalledAppDetail';

interface Props {
  offer: Offer;
  installedApp?: InstalledApp;
  /** The app was removed from the phone. */
  inactive?: boolean;
  /** Shows developers how the offer's app would look once it is installed. */
  preview?: InstalledApp;
  testMode?: boolean;
}

/** The activities and points of an installed app: the lower part of `OfferView`. */
export function OfferProgress({ offer, installedApp, inactive, preview, testMode }: Props) {
  const { Install } = Lib.Orbexa;
  const app = preview ?? (testMode ? installedApp : Install.forOffer(offer));
  if (!app) {
    return Lib.Orbexa.Network.hasLists ? (
      <MissingApp />
    ) : (
      <LoadingDots style={[styles.loading, { color: Theme.text() }]} />
    );
  }
  const isRemoved =
    !preview && (Install.isInactive(app) || Boolean(inactive && !Install.find_in_cache(app.id)));
  return <InstalledAppDetail key={app.id} app={app} isRemoved={isRemoved} />;
}

/**
 * Closes the screen with an alert, because the member no longer has the app. Waits until the screen is focused.
 */
function MissingApp() {
  const isFocused = useIsFocused();
  const hasLeft = useRef(false);
  useEffect(() => {
    if (!isFocused || hasLeft.current) return;
    hasLeft.current = true;
    const text = 'If the issue persists, please contact customer support.';
    Lib.Modals.alert(text, 'Something Went Wrong');
    Lib.Router.back();
  }, [isFocused]);
  return null;
}

const styles = StyleSheet.create({ loading: { padding: 30, textAlign: 'center' } });
