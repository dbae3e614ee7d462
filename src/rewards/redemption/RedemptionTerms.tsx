import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { FormScreen } from '../../account/FormScreen';
import { Button } from '../../ui/Button';
import { Text } from '../../ui/Text';
import { TermsForm } from './TermsForm';

/** The terms of use on a screen of their own. */
export function RedemptionTerms() {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <FormScreen>
      <Text role="heading" style={styles.heading}>
        TERMS & CONDITIONS
      </Text>
      <TermsForm
        color={Colors.textBase}
        boxStyle={styles.box}
        renderButton={(agree, isSending) => (
          <Button
            buttonType="blue"
            text={hasAgreed ? 'Thank You!' : 'Agree & Continue'}
            disabled={hasAgreed || isSending}
            onPress={agree}
          />
        )}
        onAgreed={() => setHasAgreed(true)}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: 10, fontSize: 12, fontWeight: 'bold' },
  box: { height: 250, borderColor: Colors.offWhite2 },
});
