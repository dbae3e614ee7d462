import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { ButtonBubble } from './ButtonBubble';
import { ButtonIcon, type ButtonIconSpec } from './ButtonIcon';
import { Dimensions } from './Dimensions';
import { LoadingDots } from './LoadingDots';
import { RaisedButton, type RaisedButtonProps } from './RaisedButton';
import { Text } from './Text';

interface AwesomeButtonProps extends RaisedButtonProps {
  /** The name of a colour; see `faceColor`. */
  theme?: string;
  /** Replaces the app's colours for themes. */
  colorOf?: (theme: string) => string;
  /** Makes the button white with a coloured border, for less important actions. */
  outlined?: boolean;
  text?: string;
  /** A text after `text` in normal weight: "Buy" "$50". */
  lightText?: string;
  icon?: ButtonIconSpec;
  /** The points that a press can earn. `max` adds "UP TO". */
  points?: number;
  max?: boolean;
  /** A short text in gold. It shows when there are no points. */
  bubble?: string;
  /** Shows moving dots after the text, and ignores presses. */
  loading?: boolean;
  textStyle?: TextStyle;
  textShadow?: boolean;
  textShadowStyle?: TextStyle;
  pointsTextStyle?: StyleProp<TextStyle>;
  /** Only the height and width are used. */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  shadowStyle?: StyleProp<ViewStyle>;
  /** The content of a button without text. */
  children?: ReactNode;
}

const lineHeight = 22;
const shadow = { boxShadow: '0 4px 4px rgba(0, 0, 0, 0.25)' };
const softTextShadow = {
  textShadowColor: 'rgba(0, 0, 0, 0.2)',
  textShadowOffset: { width: -1, height: 2 },
  textShadowRadius: 2,
};

/** The raised button in the edition's colours. */
export function AwesomeButton({
  theme = 'primary',
  colorOf = faceColor,
  outlined = false,
  text = '',
  lightText = '',
  icon,
  points = 0,
  max = false,
  bubble = '',
  loading = false,
  textStyle,
  textShadow = true,
  textShadowStyle = softTextShadow,
  pointsTextStyle,
  style,
  containerStyle,
  shadowStyle = shadow,
  testID = 'AwesomeButton',
  children,
  ...raised
}: AwesomeButtonProps) {
  const size = StyleSheet.flatten(style);
  const height = typeof size?.height === 'number' ? size.height : 60;
  const width = typeof size?.width === 'number' ? size.width : Dimensions.SCREEN_WIDTH - 60;
  // White text of this size is readable on brighter colours too.
  const ownText = StyleSheet.flatten(textStyle);
  const hasLargeText = height >= 50 && !ownText?.fontSize;
  const color = Colors.readableBackground(
    raised.disabled ? Colors.disabledGray : colorOf(theme),
    hasLargeText,
  );
  const textColor = outlined ? Colors.darkened(color) : Colors.textOn(color);
  const labelStyle = [
    styles.label,
    { color: textColor },
    hasLargeText && styles.largeText,
    textStyle,
    textShadow && textColor === Colors.offWhite && textShadowStyle,
  ];
  const labelColor = StyleSheet.flatten<TextStyle>(labelStyle).color;
  const hasBubble = points > 0 || bubble !== '';

  return (
    <View
      style={[
        styles.container,
        raised.stretch && styles.stretched,
        { marginBottom: (raised.raiseLevel ?? 4) + 5 },
        containerStyle,
      ]}
    >
      <RaisedButton
        {...(outlined && { borderColor: color, borderWidth: 2 })}
        {...raised}
        onPress={loading ? undefined : raised.onPress}
        testID={testID}
        height={height}
        width={width}
        faceColor={outlined ? Colors.offWhite : color}
        sideColor={outlined ? color : Colors.transformByLuminence(color, -0.2)}
        shadowStyle={shadowStyle}
      >
        {text || bubble ? (
          <View style={[styles.content, { height }, hasBubble && styles.apart]}>
            {icon && (
              <ButtonIcon
                spec={icon}
                color={typeof labelColor === 'string' ? labelColor : undefined}
              />
            )}
            {loading ? (
              <LoadingDots prepend={text} style={[labelStyle, styles.loading]} />
            ) : (
              <Text
                style={[labelStyle, hasBubble && styles.wide]}
                numberOfLines={Math.max(
                  1,
                  Math.floor(height / (ownText?.lineHeight ?? lineHeight)),
                )}
                adjustsFontSizeToFit
                minimumFontScale={0.75}
              >
                {text}
                {lightText !== '' && <Text style={[labelStyle, styles.light]}> {lightText}</Text>}
              </Text>
            )}
            {hasBubble && (
              <ButtonBubble
                points={points}
                max={max}
                text={bubble}
                style={styles.bubble}
                textStyle={[styles.bubbleText, pointsTextStyle]}
              />
            )}
          </View>
        ) : (
          children
        )}
      </RaisedButton>
    </View>
  );
}

const faceColors = new Map([
  ['install', Colors.teal2],
  ['initial_purchase', Colors.offWhite],
  ['app_usage', Colors.activityPurple],
  ['goal', Colors.activityBrown],
  ['purchase', Colors.activityGreen],
  ['ad_supported', Colors.teal2],
  ['app_battle_challenge', Colors.activityMauve],
  ['install_challenge', Colors.activityTeal],
  ['survey_challenge', Colors.activityNavy],
  ['max', Colors.lightNavy],
  ['completed', Colors.paleYellow],
  ['placeholder', Colors.gray6],
  ['decline', Colors.mediumGray],
  ['lightGray', Colors.lightGray4],
  ['red', Colors.red],
  ['green', Colors.green],
  ['blue', Colors.blue],
]);

export function faceColor(theme: string): string {
  const isDarkGreen = Lib.Program.is('gleam-play') && !Theme.isDefault();
  switch (theme) {
    case 'primary':
      return Colors.primary();
    case 'secondary':
      return isDarkGreen ? Colors.darkGreen2 : Colors.secondary();
    case 'tertiary':
      return isDarkGreen ? Colors.darkGreen2 : Colors.tertiary();
    case 'gold':
      return Colors.getGold();
    default:
      return faceColors.get(theme) ?? Colors.shadow3;
  }
}

const styles = StyleSheet.create({
  container: { alignSelf: 'center', maxWidth: '100%', marginTop: 10 },
  stretched: { alignSelf: 'stretch' },
  content: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 15,
  },
  apart: { justifyContent: 'space-between' },
  label: {
    flexShrink: 1,
    fontSize: 16,
    fontWeight: 'bold',
    lineHeight,
    textAlign: 'center',
  },
  largeText: { fontSize: 19 },
  wide: { flexGrow: 1 },
  light: { fontWeight: 'normal' },
  loading: { paddingLeft: 12 },
  bubble: { marginLeft: 10, marginRight: -15 },
  bubbleText: { fontSize: 14 },
});
