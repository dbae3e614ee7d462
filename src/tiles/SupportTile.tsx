import { StyleSheet } from 'react-native';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { AwesomeButton } from '../ui/AwesomeButton';
import { SupportCarousel } from '../ui/SupportCarousel';
import { Text } from '../ui/Text';
import { PlainTile } from './PlainTile';

/** Shows how to reach the help desk, and opens it. */
export const SupportTile = () => (
  <PlainTile
    icon="help"
    iconSize={90}
    title="Need Some Help?"
    subtitle={[
      'Once you open the Help Center below, ',
      <Text key="ticket" style={[styles.ticket, { color: Theme.text('sub') }]}>
        open a support ticket
      </Text>,
      " and we'll get back to you as soon as possible.",
    ]}
    testID="SupportTileView"
  >
    <SupportCarousel activeColor={Theme.contrastColor()} inactiveColor={Theme.text()} />
    <AwesomeButton text="Open Help Center" onPress={() => Lib.Zendesk?.showHelpCenter()} />
    <AwesomeButton
      theme="secondary"
      text="Contact Support"
      onPress={() => Lib.Zendesk?.startChat()}
    />
  </PlainTile>
);

const styles = StyleSheet.create({
  ticket: { fontWeight: 'bold', textDecorationLine: 'underline' },
});
