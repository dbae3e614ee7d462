import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Text } from '../../ui/Text';

interface Props {
  title: string;
  /** Whether the list is shortened. Then a button leads to the screen with the whole list. */
  isShortened: boolean;
  buttonText: string;
  screen: 'nascar_schedule' | 'nascar_standings';
  children: ReactNode;
}

/** A list of races or drivers with a heading. */
export const RacingSection = ({ title, isShortened, buttonText, screen, children }: Props) => (
  <View style={styles.section}>
    <Text role="heading" style={[styles.heading, { color: Theme.text() }]}>
      {title}
    </Text>
    {children}
    {isShortened && (
      <Button
        buttonType="blue"
        text={buttonText}
        style={styles.button}
        onPress={() => Lib.Router.goto(screen)}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  section: { alignSelf: 'stretch' },
  heading: { padding: 15, fontSize: 18, fontWeight: 'bold', textAlign: 'center' },
  button: { marginHorizontal: 15 },
});
