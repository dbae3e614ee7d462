/*
 * Asks the member to verify the account and hands the press to `verifyAccount`. It neither checks
 * access nor waits for the outcome: the screen that shows it, such as `GiftCardsList`, decides
 * when the rewards take its place.
 */
import { StyleSheet } from 'react-native';
import { Theme } from '../../account/Theme';
import { verifyAccount } from '../../account/verifyAccount';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { SVG } from '../../ui/icons/SVG';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';

/** Shown instead of a list of rewards until the member has entered a code. */
export const ClosedRewards = () => (
  <Page style={styles.page}>
    <SVG name="gift" size={70} />
    <Text style={[styles.text, { color: Theme.text() }]}>
      To view your rewards, please verify your account.
    </Text>
    <AwesomeButton text="Verify My Account" onPress={verifyAccount} />
  </Page>
);

const styles = StyleSheet.create({
  page: { justifyContent: 'center', paddingHorizontal: 30 },
  text: { marginVertical: 20, fontSize: 18, lineHeight: 25, textAlign: 'center' },
});
