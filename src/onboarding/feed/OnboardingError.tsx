import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Text } from '../../ui/Text';

const usual = 'Something went wrong, please contact Customer Support for assistance.';

/** Explains why a step can't be shown, and offers help. */
export const OnboardingError = ({ message = usual }: { message?: string }) => (
  <View style={styles.box}>
    <Text style={styles.message}>{message}</Text>
    <AwesomeButton
      text="Contact Support"
      onPress={() => Lib.Zendesk.startChat('onboarding_error')}
    />
  </View>
);

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch', padding: 15 },
  message: { marginBottom: 10, fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
