import { StyleSheet, View } from 'react-native';
import { DifferenceGame } from '../../../account/DifferenceGame';
import { DisableBack } from '../../../account/DisableBack';
import { FormScreen } from '../../../account/FormScreen';
import { Lib } from '../../../lib/Lib';
import { Button } from '../../../ui/Button';
import { Text } from '../../../ui/Text';
import { joinClub } from './nextQuestion';
import { type QuestionProps, useQuestion } from './useQuestion';

/** In editions for one kind of game, asks whether the member wants a gift card first or the games. */
export function DGOnboardingFork(props: QuestionProps) {
  const { slug } = Lib.Program.current;
  const { back, leave } = useQuestion(props);
  const game = slug ? DifferenceGame.toText(slug) : '';

  const skip = () => {
    DifferenceGame.trackEvent(slug, true);
    DifferenceGame.untarget(slug);
    leave();
  };
  const join = () => {
    joinClub(slug);
    leave();
  };

  return (
    <DisableBack ref={back}>
      <FormScreen>
        <Text role="heading" style={styles.title}>
          {game} Perks Club
        </Text>
        <View style={styles.choice}>
          <Text style={styles.headline}>Earn a $5 Gift Card FAST</Text>
          <Text style={styles.text}>
            Limited time offer - Get a $5 gift card by installing 5 apps.
          </Text>
          <Text style={[styles.text, styles.note]}>
            {game} games will be available after you earn your gift card
          </Text>
          <Button text="Get a $5 Gift Card" buttonType="green" bubble="FAST" onPress={skip} />
        </View>
        <View style={styles.choice}>
          <Text style={styles.headline}>Play {game} Games</Text>
          <Text style={styles.text}>Enjoy the games you love and earn points toward rewards.</Text>
          <Text style={[styles.text, styles.note]}>
            If you like {game} more than fast FREE Rewards
          </Text>
          <Button text={`Play ${game} Games`} buttonType="blue" bubble="NOW" onPress={join} />
        </View>
      </FormScreen>
    </DisableBack>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 26, fontWeight: 'bold', textAlign: 'center' },
  choice: { gap: 10, marginTop: 40 },
  headline: { fontSize: 20, fontWeight: 'bold', textAlign: 'center' },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center' },
  note: { fontStyle: 'italic' },
});
