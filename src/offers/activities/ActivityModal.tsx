/*
 * Card for a completed challenge, which OfferChallenge opens from its completed tile. It shows the
 * app's picture and name and the challenge's title with a check mark. The button closes the card
 * and goes to the app's offer, or to the list of the member's apps if no installed app belongs to
 * the challenge.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import type { Challenge } from '../../lib/records/offerRecords';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { ModalCard, ModalCardPicture } from '../../ui/ModalCard';
import { Text } from '../../ui/Text';
import { installedAppOf } from './installedAppOf';

interface Props {
  /**
   * Worked out by the caller, because the title of a day of use is not the challenge's own
   * challenge_title.
   */
  title: string;
  challenge: Challenge;
}

/** A completed challenge, with a link to its app. */
export function ActivityModal({ title, challenge }: Props) {
  const open = () => {
    // Closed before the navigation, so that the card doesn't stay on top of the new screen.
    Lib.Modals.close();
    // Looked up on the press and not while rendering, so the result reflects the installed apps at
    // that moment.
    const app = installedAppOf(challenge);
    // Without an installed app there is no offer to pass to offer_detail. The source given to
    // myapps tells this path apart from the one in OfferChallenge.
    if (app) Lib.Router.goto('offer_detail', { offer: app.offer });
    else Lib.Router.goto('myapps', { source: 'activity_modal' });
  };
  return (
    <ModalCard
      closeTestID="Close ActivityModal Button"
      testID={`ActivityModal: ${challenge.guid}`}
      style={styles.card}
    >
      <ModalCardPicture address={challenge.icon ?? ''} width={80} height={80} />
      <Text role="heading" style={styles.app}>
        {challenge.app_title}
      </Text>
      <View style={styles.row}>
        <Text style={styles.title}>{title}</Text>
        <FontAwesome name="check" size={25} color={Colors.activityGreen} />
      </View>
      <AwesomeButton text="See App Details" style={styles.button} onPress={open} />
    </ModalCard>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: 15 },
  app: {
    marginTop: 10,
    color: Colors.textBlue,
    fontSize: 22,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: 20 },
  title: { flexShrink: 1, marginRight: 10, color: Colors.gray, fontSize: 16, textAlign: 'center' },
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
});
