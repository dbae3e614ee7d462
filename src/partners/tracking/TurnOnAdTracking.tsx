import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import type { RouteName } from '../../app/navigation/RouteRegistry';
import { Lib } from '../../lib/Lib';
import { PermissionsHelper } from '../../lib/phone/PermissionsHelper';
import { useIsMounted } from '../../lib/rendering/useIsMounted';
import { useTrigger } from '../../lib/rendering/useTrigger';
import type { MessageRecord } from '../../messaging/MessageModel';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { onPage } from '../../ui/onPage';
import { Text } from '../../ui/Text';
import { whenModalsAreFree } from '../../ui/whenModalsAreFree';
import { leave } from '../leave';
import { AppTrackingTransparencyModal } from './AppTrackingTransparencyModal';

interface Props {
  /** The message in which this component is embedded. */
  message?: MessageRecord;
  /** The side length of the square picture. */
  width?: number;
  /** The route, if this is a screen of its own. */
  route?: { name: RouteName };
}

/**
 * Explains how to turn on the advertising id. Once it is on, the action of the message runs, or the screen
 * closes.
 */
export function TurnOnAdTracking({ message, width = Dimensions.SCREEN_WIDTH - 30, route }: Props) {
  const isMounted = useIsMounted();
  // If the id is already on, the screen stays open, so that the instructions can be read.
  const hasContinued = useRef(!message && Boolean(Lib.AdTracking.adId()));
  useTrigger('AdTracking.refreshed', () => {
    if (hasContinued.current || !Lib.AdTracking.adId()) return;
    hasContinued.current = true;
    if (message) Lib.Message.follow(message);
    else if (route) leave(route.name);
  });
  useEffect(() => {
    Lib.AdTracking.refresh().then(() => {
      if (!Lib.AdTracking.adId()) askForTracking(() => isMounted.current);
    });
  }, [isMounted]);

  // Messages have a white background.
  const color = message ? Colors.gray : Theme.text();
  return (
    <View style={styles.container} testID="TurnOnAdTracking">
      <Text role="heading" style={[styles.title, { color }]}>
        How to Fix
      </Text>
      <Text style={[styles.text, { color }]}>
        Follow these step-by-step instructions to continue receiving amazing offers.
      </Text>
      <View
        role="img"
        aria-label="Turn on the advertising ID in the settings of your phone, then come back."
        style={[styles.frame, !message && Theme.shadow({}, true), { width, height: width }]}
      >
        <Image
          source={{ uri: Assets.adIdInstructions() }}
          resizeMode="contain"
          style={styles.picture}
          imageStyle={styles.rounded}
        />
      </View>
    </View>
  );
}

export const TurnOnAdTrackingScreen = onPage(TurnOnAdTracking);

/** Asks for the tracking permission on iPhones that still show their prompt. */
function askForTracking(isWanted: () => boolean) {
  if (!PermissionsHelper.isAppTrackingEligible()) return;
  PermissionsHelper.checkPermission('app_tracking_transparency', (status) => {
    if (status !== 'denied') return;
    whenModalsAreFree(() => {
      if (isWanted()) Lib.Modals.component(<AppTrackingTransparencyModal />);
    });
  });
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', maxWidth: '100%' },
  title: { marginTop: 20, fontSize: 28, lineHeight: 34, fontWeight: 'bold' },
  text: { margin: 15, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  frame: {
    maxWidth: '100%',
    backgroundColor: Colors.offWhite,
    borderRadius: 10,
  },
  picture: { flex: 1 },
  rounded: { borderRadius: 10 },
});
