import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Button } from '../ui/Button';
import { Text } from '../ui/Text';
import type { MessageCategory } from './MessageModel';
import { messageCategories } from './messageCategories';

/** Asks whether this kind of message is helpful. "No" unsubscribes from it. */
export function MessageFeedback({ category }: { category: MessageCategory }) {
  const [isAnswered, setAnswered] = useState(false);
  const [isAsking, setAsking] = useState(false);

  const refuse = async () => {
    setAsking(true);
    await messageCategories.optOut(category.id);
    setAnswered(true);
  };

  if (isAnswered) {
    return (
      <View style={styles.box}>
        <Text style={styles.title}>Thank you for your feedback!</Text>
        <Text style={styles.text}>You can manage your message settings in "Message Settings".</Text>
      </View>
    );
  }
  return (
    <View style={styles.box}>
      <Text style={styles.text}>Do you find this type of notification helpful?</Text>
      <View style={styles.buttons}>
        <Button
          text="Yes"
          disabled={isAsking}
          style={styles.button}
          onPress={() => setAnswered(true)}
        />
        <Button text="No" disabled={isAsking} style={styles.button} onPress={refuse} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch', marginTop: 30, padding: 20, backgroundColor: Colors.gpGray },
  title: { marginBottom: 5, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
  text: { color: Colors.gray6, textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 15 },
  button: { width: 100, height: 40, marginTop: 15 },
});
