import { StyleSheet } from 'react-native';
import { Theme } from '../account/Theme';
import { Dimensions } from '../ui/Dimensions';
import { Page } from '../ui/Page';
import { Text } from '../ui/Text';

/** The sports service can't tell which teams are near. */
export const NearbyTeams = () => (
  <Page>
    <Text style={[styles.message, { color: Theme.text() }]}>
      We couldn't find any nearby teams.
    </Text>
  </Page>
);

const styles = StyleSheet.create({
  message: { marginTop: Dimensions.SCREEN_HEIGHT / 3, fontSize: 16, textAlign: 'center' },
});
