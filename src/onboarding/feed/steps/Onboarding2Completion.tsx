/*
 * Renders the closing screen of the onboarding flow, with a summary, the picture of the reward
 * that the member saves for and a button that ends the flow. The button first changes the router's
 * home route and then hands control to the parent through onFinish, which decides what happens
 * next.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '../../../account/Colors';
import { Theme } from '../../../account/Theme';
import { Lib } from '../../../lib/Lib';
import { Button } from '../../../ui/Button';
import { Image } from '../../../ui/Image';
import { Text } from '../../../ui/Text';
import { hasGear } from './FeedStep';

/** The end of the flow: the member has ordered the first rewards and saves for the next one. */
export function Onboarding2Completion({ onFinish }: { onFinish: () => void }) {
  const color = { color: Theme.text() };
  // Called without a card, unlike the places that ask for the picture of a particular prize. If it
  // gives nothing, the picture is left out and the texts move up.
  const goal = Lib.Prize.image();
  // The home route is set before onFinish runs, so a parent that goes home from there already gets
  // the tab navigator rather than the earlier route.
  const finish = () => {
    Lib.Router.homeRoute = 'tab_navigator';
    onFinish();
  };
  return (
    <>
      <Text role="heading" style={[styles.title, color, Theme.textShadow()]}>
        Game Time
      </Text>
      <Text style={[styles.text, color]}>
        Nice work so far Rookie! Your digital gift card should be available within 21 days, but we
        will do our best to get it to you sooner. Now it’s time to start earning{' '}
        {hasGear() ? 'that gear' : 'your next reward'}!
      </Text>
      {goal && <Image source={{ uri: goal }} resizeMode="contain" style={styles.picture} />}
      <Text style={[styles.text, styles.bold, color]}>NOW WHAT?</Text>
      <Text style={[styles.text, color]}>
        1. Play new games daily{'\n'}2. Earn 5k points each day{'\n'}3. Watch for push bonuses
      </Text>
      <Button
        text="Put me in coach!"
        buttonType={Colors.programButtonType()}
        style={styles.button}
        onPress={finish}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 34, lineHeight: 42, fontWeight: 'bold' },
  text: { marginTop: 10, marginHorizontal: 30, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  bold: { marginTop: 25, fontWeight: 'bold' },
  picture: { width: 200, height: 200, marginTop: 15 },
  button: { width: 250, marginTop: 25 },
});
