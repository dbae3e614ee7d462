import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Background } from '../../ui/Background';
import { ConfettiCannon } from '../../ui/ConfettiCannon';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { kindOf } from '../kindOf';
import { NothingPlaced } from './NothingPlaced';

/** Confirms an order that the server accepted. */
export function RedemptionConfirm() {
  const prize = Lib.Redemption.placed?.data;
  useEffect(() => {
    handles.toolbarDots?.remove();
    handles.toolbar?.updateToolbar();
  }, []);
  if (!prize) return <NothingPlaced />;

  const isGiftCard = kindOf(prize) === 'Giftcard';
  const title = [styles.title, { color: Theme.text() }, Theme.textShadow()];
  const sub = { color: Theme.text('sub') };
  return (
    <View style={styles.page}>
      <Background />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={!isGiftCard && styles.circle}>
          <Image
            source={{ uri: Lib.Prize.image(prize, 'small') }}
            resizeMode="contain"
            style={styles.picture}
          />
        </View>
        <Text role="heading" style={title}>
          ALL{' '}
          <Text style={[title, Theme.isDefault() && { color: Theme.contrastColor() }]}>DONE!</Text>
        </Text>
        <Text style={[styles.subtitle, { color: Theme.text() }]}>
          {isGiftCard
            ? 'Digital gift cards are typically ready within 24 hours.'
            : 'Gear is typically shipped within 30 business days.'}
        </Text>
        {isGiftCard && <Text style={[styles.text, sub]}>We will notify you through the app.</Text>}
        <AwesomeButton
          text="Return To Home"
          containerStyle={styles.button}
          onPress={() => Lib.Router.closeAnnouncement()}
        />
        <Text style={[styles.help, sub]}>Have questions or need help?</Text>
        <Text
          style={[styles.link, { color: Theme.gold() }]}
          onPress={() => Lib.Zendesk.showHelpCenter()}
        >
          Visit Our FAQ
        </Text>
      </ScrollView>
      <ConfettiCannon />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 30,
    paddingVertical: 50,
  },
  circle: {
    width: 180,
    height: 180,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 90,
    backgroundColor: 'white',
  },
  picture: { width: 110, height: 110 },
  title: { marginTop: 20, fontSize: 40, fontWeight: 'bold', lineHeight: 50 },
  subtitle: {
    marginTop: 10,
    fontSize: 24,
    fontWeight: 'bold',
    lineHeight: 31,
    textAlign: 'center',
  },
  text: { marginTop: 15, fontSize: 18, lineHeight: 24, textAlign: 'center' },
  button: { marginTop: 30 },
  help: { marginTop: 20 },
  link: { padding: 8, fontWeight: 'bold' },
});
