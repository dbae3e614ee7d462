/*
 * Builds a row of buttons from one table; a press tracks an event, then opens the page.
 */
import { StyleSheet, View } from 'react-native';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';

/**
 * The `route` is also the list key and the start of the event name, as in `rules_opened`, so
 * renaming one changes tracking too. The themes here count only while the default theme is on.
 */
const pages = [
  { text: 'Rules', route: 'rules', theme: 'primary' },
  { text: 'Terms', route: 'terms', theme: 'secondary' },
  { text: 'Privacy', route: 'privacy', theme: 'tertiary' },
] as const;

/** Links to the rules, the terms of use and the privacy policy. */
export const TermsTile = () => (
  <View testID="TermsTileView" style={styles.row}>
    {pages.map(({ text, route, theme }) => (
      <AwesomeButton
        key={route}
        text={text}
        theme={Theme.isDefault() ? theme : 'secondary'}
        style={styles.button}
        onPress={() => {
          Lib.Event.track(`${route}_opened`);
          Lib.Router.goto(route);
        }}
      />
    ))}
  </View>
);

/**
 * On a screen of 390 a button is 110 wide.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-evenly' },
  button: { height: 40, width: Dimensions.SCREEN_WIDTH / 3 - 20 },
});
