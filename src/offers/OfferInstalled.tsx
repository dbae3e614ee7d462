import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import type { Offer } from '../lib/OfferModel';
import { Button } from '../ui/Button';
import { Image } from '../ui/Image';
import { Text } from '../ui/Text';

const notes = [
  'Sponsors only approve unique first time installs.',
  'Our network averages 70% approval rates.',
  'Security, Antivirus, Cleaner, Keyboard & other types of apps can cause lower approval rates.',
];

/** Tells that an install was seen, and that its sponsor has yet to approve of it. */
export function OfferInstalled({ offer }: { offer: Offer }) {
  const goto = (route: 'offer_detail' | 'sponsor-approval', params?: object) => () => {
    Lib.Modals.close();
    Lib.Router.goto(route, { ...params });
  };
  return (
    <View style={styles.card}>
      <Image source={{ uri: offer.icon ?? '' }} style={styles.icon} imageStyle={styles.rounded} />
      <Text style={styles.title}>Day 1 usage is available now!</Text>
      <Text style={styles.text}>Ongoing usage is pending sponsor approval.</Text>
      <Text style={styles.text}>Always open through Kavari Rewards for your points. </Text>
      <Button
        text="View Offer"
        buttonType="blue"
        size="small"
        onPress={goto('offer_detail', { offer })}
      />
      <View style={styles.divider} />
      {notes.map((note) => (
        <Text key={note} style={styles.note}>
          {note}
        </Text>
      ))}
      <Text style={[styles.note, styles.link]} onPress={goto('sponsor-approval')}>
        More info about sponsor approvals
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 20 },
  icon: { width: 80, height: 80 },
  rounded: { borderRadius: 15 },
  title: { fontSize: 20, marginVertical: 12, textAlign: 'center' },
  text: { marginBottom: 8, textAlign: 'center' },
  divider: {
    alignSelf: 'stretch',
    height: 1,
    marginVertical: 15,
    backgroundColor: Colors.lightGray,
  },
  note: { fontSize: 12, marginBottom: 6, textAlign: 'center' },
  link: { color: Colors.deep(Colors.blue) },
});
