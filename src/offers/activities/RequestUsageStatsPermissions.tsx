import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { useViewed } from '../../lib/tracking/useViewed';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Button } from '../../ui/Button';
import { Text } from '../../ui/Text';
import { useAccessRequest } from './useAccessRequest';

interface Props {
  /** Shows the button without the texts around it. */
  buttonOnly?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  /** The theme of the button. */
  theme?: string;
  /** The default is the theme's text colour. */
  fontColor?: string;
  message?: string;
}

/** Asks the member for usage access. Without it, the app can't pay points for the use of other apps. */
export function RequestUsageStatsPermissions({
  buttonOnly = false,
  buttonStyle,
  theme = 'primary',
  fontColor,
  message = 'To earn usage points for your apps\nwe need permission to access your app usage.',
}: Props) {
  const isOnboarding = Lib.Member.isOnboarding();
  const request = useAccessRequest(() => {
    if (isOnboarding) Lib.SetupBonus.earn('app_tracking_enabled');
  });
  useViewed('usage_access_enable_impression');

  const color = fontColor ?? Theme.text();
  const buttonProps = {
    text: 'Enable Usage Access',
    // The server identifies a step only by its title.
    points: isOnboarding ? Lib.Member.pointsOfOpenStep(/tracking/i) : 0,
    style: [styles.button, buttonStyle],
    onPress: request,
  };
  const button = Lib.Feed.shouldDisplay3dButton() ? (
    <AwesomeButton {...buttonProps} theme={theme} />
  ) : (
    <Button {...buttonProps} buttonType={Colors.programButtonType()} />
  );
  if (buttonOnly) return button;
  return (
    <View style={styles.block}>
      <Text style={[styles.caption, { color: fontColor ?? Theme.text('sub') }]}>
        PERMISSION NEEDED
      </Text>
      <Text role="heading" style={[styles.title, { color }]}>
        Usage Access
      </Text>
      {button}
      <Text style={[styles.message, { color }]}>{message}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { width: 280 },
  block: { alignSelf: 'stretch', alignItems: 'center', paddingVertical: 20, paddingHorizontal: 10 },
  caption: { fontSize: 12, fontWeight: 'bold' },
  title: { marginBottom: 8, fontSize: 28, fontWeight: 'bold', textAlign: 'center' },
  message: { marginTop: 10, fontSize: 14, textAlign: 'center' },
});
