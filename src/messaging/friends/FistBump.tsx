/*
 * Draws a static page whose button is disabled and has no press handler. The gold and the text
 * colour are fetched inside the component, so each render asks for them anew, unlike the styles
 * below, which are created once when the module loads.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { Page } from '../../ui/Page';
import { RoomHeader } from '../../ui/RoomHeader';
import { PageText } from './texts';

/** Says that fist bumps are unavailable. */
export const FistBump = () => (
  <Page>
    <RoomHeader title="FIST BUMP" />
    <PageText style={styles.text}>Show you're a team player!</PageText>
    <SVG
      name="fistbump"
      fills={[Colors.getGold(), Theme.text(), Theme.text()]}
      size={0.6 * Dimensions.SCREEN_WIDTH}
    />
    <AwesomeButton text="Currently Unavailable" theme="placeholder" disabled />
  </Page>
);

const styles = StyleSheet.create({ text: { marginVertical: 15, fontWeight: 'bold' } });
