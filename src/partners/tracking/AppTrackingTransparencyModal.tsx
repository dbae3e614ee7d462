import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { PermissionsHelper } from '../../lib/phone/PermissionsHelper';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { ModalCard } from '../../ui/ModalCard';
import { Text } from '../../ui/Text';

/** Explains the tracking permission before an iPhone asks for it. */
export function AppTrackingTransparencyModal() {
  const [isAsked, setAsked] = useState(false);
  const ask = () => {
    setAsked(true);
    PermissionsHelper.requestPermission('app_tracking_transparency', ([answer]) => {
      const outcome = answer === 'granted' ? 'granted' : 'denied';
      Lib.Event.track(`app_tracking_transparency_permissions_${outcome}`);
      setTimeout(() => {
        // After a grant, the screen that opened this modal leads on by itself.
        if (outcome === 'denied') Lib.Router.goHome();
        Lib.Modals.close();
      }, 1000);
    });
  };
  return (
    <ModalCard
      closeTestID="Close AppTrackingTransparencyModal Button"
      testID="AppTrackingTransparencyModal"
      style={styles.card}
    >
      <Text role="heading" style={styles.title}>
        Make sure you get your points!
      </Text>
      <Text style={styles.text}>
        <Text style={styles.bold}>In order to provide you with offers, </Text>
        we need "App Tracking Transparency" enabled.
      </Text>
      <Text style={styles.text}>
        <Text style={styles.bold}>To enable,</Text> click "Enable App Tracking" below and select
        "Allow Tracking".
      </Text>
      <AwesomeButton
        text="Enable App Tracking"
        disabled={isAsked}
        onPress={ask}
        style={styles.button}
      />
    </ModalCard>
  );
}

const text = { color: Colors.gray, fontSize: 16, lineHeight: 22 };

const styles = StyleSheet.create({
  card: { paddingTop: 40, paddingBottom: 15 },
  title: {
    ...text,
    marginBottom: 10,
    fontSize: 22,
    lineHeight: 28,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  text: { ...text, marginBottom: 15, textAlign: 'center' },
  bold: { ...text, fontWeight: 'bold' },
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
});
