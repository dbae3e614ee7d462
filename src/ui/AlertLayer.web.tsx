import { useSyncExternalStore } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { alertQueue } from '../platform/alertQueue';
import { Button } from './Button';
import { DialogCard } from './DialogCard';

/** Draws the alerts that a phone would draw itself, above everything else and from the start on. */
export function AlertLayer() {
  const alert = useSyncExternalStore(alertQueue.subscribe, alertQueue.current);
  if (!alert) return null;
  const cancel = alert.buttons.find(({ style }) => style === 'cancel');

  return (
    <Modal
      transparent
      animationType="fade"
      onRequestClose={() => cancel && alertQueue.press(cancel)}
    >
      <View style={styles.backdrop}>
        <DialogCard headline={alert.title} text={alert.message} textStyle={styles.text}>
          {alert.buttons.map((button) => (
            <Button
              key={button.text}
              text={button.text}
              textStyle={button === cancel ? { color: Colors.red } : undefined}
              textShadow={false}
              style={styles.button}
              onPress={() => alertQueue.press(button)}
            />
          ))}
        </DialogCard>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,.5)',
  },
  text: { lineHeight: 22 },
  button: { width: 260, height: 48, marginTop: 12 },
});
