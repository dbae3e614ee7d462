import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import { hasNoConnectAttempts } from './hasNoConnectAttempts';

/** Opens the form that connects an existing account. Hidden after too many attempts. */
export function ExistingAccountButton({ style }: { style?: StyleProp<TextStyle> }) {
  const [isHidden, setHidden] = useState(hasNoConnectAttempts);
  useTrigger('Pusher.feature_flag_update', async () => {
    await Lib.Member.load();
    setHidden(hasNoConnectAttempts());
  });

  if (isHidden) return null;
  return (
    <Text
      role="link"
      onPress={() => Lib.Router.goto('existing_account_flow')}
      style={[styles.link, { color: Theme.text('sub') }, style]}
    >
      I Already Have An Account
    </Text>
  );
}

const styles = StyleSheet.create({
  link: {
    marginTop: Dimensions.SCREEN_HEIGHT / 10,
    marginBottom: 20,
    fontSize: 16,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
