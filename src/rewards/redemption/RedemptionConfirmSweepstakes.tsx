import { ScrollView, StyleSheet } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Image } from '../../ui/Image';
import { Styles } from '../../ui/Styles';
import { Text } from '../../ui/Text';
import { InfoRow } from '../InfoRow';
import { NothingPlaced } from './NothingPlaced';

const notes = [
  {
    icon: 'ion|help-buoy',
    title: 'Have questions or need help?',
    text: 'Check out our FAQ and message support.',
  },
  {
    icon: 'ion|cube',
    title: 'Push Notifications',
    text: 'We will let you know if you win via push messages.',
  },
] as const;

/** Confirms the entry to a drawing. */
export function RedemptionConfirmSweepstakes() {
  const prize = Lib.Redemption.placed?.data;
  if (!prize) return <NothingPlaced />;
  const [, color = 'black'] = Lib.Program.colors();
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Image
        source={{ uri: Lib.Prize.image(prize, 'small') }}
        resizeMode="contain"
        style={styles.picture}
      />
      <Text role="heading" style={[Styles.text.h1, styles.centred]}>
        Booya!
      </Text>
      <Text style={[styles.text, styles.centred]}>
        Be sure to update your profile.{'\n'}We ship prizes directly to winners!
      </Text>
      <Button
        buttonType="blue"
        text="Back to Home"
        style={styles.button}
        onPress={() => Lib.Router.goto('home')}
      />
      {notes.map(({ icon, title, text }) => (
        <InfoRow key={icon} icon={icon} color={color} title={title}>
          {text}
        </InfoRow>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { paddingBottom: 30 },
  picture: { height: 200, marginVertical: 20 },
  centred: { textAlign: 'center' },
  text: { marginTop: 10, fontSize: 16, lineHeight: 23 },
  button: { marginHorizontal: 20, marginBottom: 20 },
});
