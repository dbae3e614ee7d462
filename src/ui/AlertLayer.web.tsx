import { useSyncExternalStore } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { alertQueue } from '../platform/alertQueue';
import { Button } from './Button';
import { DialogCard } from './DialogCard';
import { ModalBackdrop } from './ModalBackdrop';

/** Shows alerts in browsers, above everything else. */
export function AlertLayer() {
  const alert = useSyncExternalStore(alertQueue.subscribe, alertQueue.current);
  if (!alert) return null;
  const cancel = alert.buttons.find(({ style }) => style === 'cancel');
  // Escape closes only alerts without a choice.
  const escapeButton = cancel ?? (alert.buttons.length === 1 ? alert.buttons[0] : undefined);
  const main = alert.buttons.findLast((button) => button !== cancel);
  const isPair = alert.buttons.length === 2 && alert.buttons.every(({ text }) => text.length < 12);

  return (
    <Modal
      transparent
      animationType="fade"
      onRequestClose={() => escapeButton && alertQueue.press(escapeButton)}
    >
      <ModalBackdrop key={alert.number} style={styles.backdrop}>
        <DialogCard headline={alert.title} text={alert.message} textStyle={styles.text}>
          <View style={isPair && styles.pair}>
            {alert.buttons.map((button) => (
              <Button
                key={button.text}
                text={button.text}
                buttonType={button === main ? Colors.programButtonType() : undefined}
                textShadow={false}
                style={[styles.button, isPair && styles.half]}
                onPress={() => alertQueue.press(button)}
              />
            ))}
          </View>
        </DialogCard>
      </ModalBackdrop>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    backgroundColor: 'rgba(0,0,0,.5)',
  },
  text: { lineHeight: 22 },
  button: { width: 260, height: 48, marginTop: 12 },
  pair: { flexDirection: 'row', gap: 10 },
  half: { width: 125 },
});
