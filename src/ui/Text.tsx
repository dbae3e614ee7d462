import {
  Text as NativeText,
  type TextProps as NativeTextProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
} from 'react-native';
import { Colors } from '../account/Colors';
import { fontFamily } from './font';

export interface TextProps extends NativeTextProps {
  /** The default style of a component, which `style` can override. */
  baseStyle?: StyleProp<TextStyle>;
}

/** Every text of the app. It ignores the phone's text size, because the layout of the screens depends on it. */
export function Text({ baseStyle, style, ...props }: TextProps) {
  return (
    <NativeText
      allowFontScaling={false}
      role={props.onPress ? 'button' : undefined}
      // Browsers read out alerts by themselves, Android only live regions.
      accessibilityLiveRegion={props.role === 'alert' ? 'polite' : undefined}
      // In browsers, a double press would select the text.
      selectable={false}
      {...props}
      style={[styles.base, baseStyle, style]}
    />
  );
}

const styles = StyleSheet.create({
  base: { color: Colors.textBase, fontFamily, fontSize: 14, fontWeight: '100' },
});
