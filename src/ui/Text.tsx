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
  /** Between the usual look and `style`, for components that have a look of their own. */
  baseStyle?: StyleProp<TextStyle>;
}

/** Every text of the app. The phone's text size does not change it: screens are laid out to the point. */
export function Text({ baseStyle, style, ...props }: TextProps) {
  return (
    <NativeText
      allowFontScaling={false}
      role={props.onPress ? 'button' : undefined}
      // As on phones: in a browser a double press would mark the letters.
      selectable={false}
      {...props}
      style={[styles.base, baseStyle, style]}
    />
  );
}

const styles = StyleSheet.create({
  base: { color: Colors.textBase, fontFamily, fontSize: 14, fontWeight: '100' },
});
