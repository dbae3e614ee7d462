import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { RERiri } from '../../ui/icons/RERiri';
import { Text } from '../../ui/Text';
import { TriviaPage } from './TriviaPage';

/** Shown if the server has no questions for a game. */
export const NoQuestions = () => (
  <TriviaPage style={styles.page}>
    <RERiri name="help" size={60} color={Colors.disabledGray} />
    <Text role="heading" style={styles.title}>
      Oh Snap!
    </Text>
    <Text style={styles.text}>We couldn't find any questions that are worthy of your prowess.</Text>
    <AwesomeButton
      text="Submit A Question"
      points={1000}
      onPress={() => Lib.Router.goto('trivia/tryouts/createQuestion')}
    />
  </TriviaPage>
);

const styles = StyleSheet.create({
  page: { justifyContent: 'center', paddingHorizontal: 30 },
  title: { marginTop: 15, color: Colors.offWhite, fontSize: 30, fontWeight: 'bold' },
  text: {
    marginVertical: 15,
    color: Colors.offWhite,
    fontSize: 18,
    lineHeight: 25,
    textAlign: 'center',
  },
});
