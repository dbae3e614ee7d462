import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { TermsForm } from './TermsForm';

interface Props {
  onComplete: () => void;
}

/** The step of an order in which the member agrees to the terms of use. */
export const RedemptionTerms2 = ({ onComplete }: Props) => (
  <TermsForm
    color={Theme.text()}
    boxStyle={styles.box}
    linkStyle={styles.link}
    renderButton={(agree, isSending) => (
      <AwesomeButton text="I Agree To These Terms" loading={isSending} onPress={agree} />
    )}
    onAgreed={onComplete}
  />
);

const styles = StyleSheet.create({
  box: {
    // The button below the box must stay visible.
    height: Math.max(300, Dimensions.SCREEN_HEIGHT - 470),
    borderColor: Colors.offWhite2,
    borderRadius: 5,
    backgroundColor: Colors.offWhite,
  },
  link: { textDecorationLine: 'underline' },
});
