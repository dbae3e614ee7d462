import { type Ref, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { type ReplayClass, replayClass } from '../platform/sessionReplay';
import { fontFamily } from './font';
import { Text } from './Text';

interface Props extends TextInputProps {
  label: string;
  /** A message that the value is invalid. */
  error?: string | null;
  /** A text under the field while there is no error. */
  help?: string;
  /** The colour of everything except the error. The default is the theme's colour. */
  textColor?: string;
  errorColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** By default, recordings of the screen hide fields, because they contain personal data. */
  fsClass?: ReplayClass;
  ref?: Ref<TextInput>;
}

/** A text field. Its label moves up when there is a text. `secureTextEntry` hides the characters. */
export function TextField({
  label,
  error,
  help = '',
  textColor = Theme.text(),
  errorColor = Theme.isDefault() ? Colors.paleRed : Colors.red,
  containerStyle,
  fsClass = 'fs-mask',
  style,
  value,
  defaultValue,
  onChangeText,
  onFocus,
  onBlur,
  ...input
}: Props) {
  const [isFocused, setIsFocused] = useState(false);
  const [typed, setTyped] = useState(defaultValue ?? '');
  const isRaised = isFocused || (value ?? typed) !== '' || Boolean(input.placeholder);
  const raised = useRef(new Animated.Value(isRaised ? 1 : 0)).current;

  useEffect(() => {
    const toValue = isRaised ? 1 : 0;
    Animated.timing(raised, { toValue, duration: 120, useNativeDriver: true }).start();
  }, [isRaised, raised]);

  const isCentred = StyleSheet.flatten(style)?.textAlign === 'center';
  const move = (from: number, to: number) =>
    raised.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  const accent = error ? errorColor : textColor;

  return (
    <View style={[styles.container, containerStyle]}>
      <View style={[styles.field, { borderColor: accent }, isFocused && styles.focused]}>
        <View
          style={[StyleSheet.absoluteFill, styles.background, { backgroundColor: textColor }]}
        />
        {label !== '' && (
          <Animated.Text
            aria-hidden
            allowFontScaling={false}
            numberOfLines={1}
            style={[
              styles.label,
              isCentred && styles.centred,
              { color: accent },
              { transform: [{ translateY: move(0, -13) }, { scale: move(1, 0.75) }] },
            ]}
          >
            {label}
          </Animated.Text>
        )}
        <TextInput
          aria-label={label}
          allowFontScaling={false}
          placeholderTextColor={textColor === Theme.text() ? Theme.text('sub') : Colors.gray6}
          selectionColor={textColor}
          {...replayClass(fsClass)}
          {...input}
          value={value}
          defaultValue={defaultValue}
          onChangeText={(typedText) => {
            const isNumber = /^(numeric|number-pad|phone-pad)$/.test(input.keyboardType ?? '');
            const text = isNumber ? latinDigits(typedText) : typedText;
            setTyped(text);
            onChangeText?.(text);
          }}
          onFocus={(event) => {
            setIsFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setIsFocused(false);
            onBlur?.(event);
          }}
          style={[styles.input, label !== '' && styles.underLabel, { color: textColor }, style]}
        />
      </View>
      <Text
        role={error ? 'alert' : undefined}
        style={[styles.note, isCentred && styles.centredNote, { color: accent }]}
      >
        {error || help}
      </Text>
    </View>
  );
}

/**
 * Arabic, Persian and full-width keyboards have digits of their own, which servers don't know. The last
 * hexadecimal digit of their character codes is their value.
 */
const latinDigits = (text: string) =>
  text.replace(/[\u0660-\u0669\u06f0-\u06f9\uff10-\uff19]/g, (digit) =>
    String(digit.charCodeAt(0) % 16),
  );

const styles = StyleSheet.create({
  container: { alignSelf: 'stretch', marginTop: 8 },
  field: {
    overflow: 'hidden',
    borderBottomWidth: 1,
    borderTopLeftRadius: 7,
    borderTopRightRadius: 7,
  },
  focused: { borderBottomWidth: 2, marginBottom: -1 },
  // Browsers put positioned elements above others. The label must not take the presses of the input.
  background: { opacity: 0.08, pointerEvents: 'none' },
  label: {
    pointerEvents: 'none',
    position: 'absolute',
    top: 18,
    left: 12,
    right: 12,
    fontFamily,
    fontSize: 16,
    fontWeight: 'bold',
    lineHeight: 20,
    transformOrigin: 'left',
  },
  centred: { textAlign: 'center', transformOrigin: 'center' },
  input: {
    height: 56,
    paddingHorizontal: 12,
    fontFamily,
    fontSize: 16,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  underLabel: { paddingTop: 18 },
  note: { minHeight: 18, marginTop: 4, marginHorizontal: 12, fontSize: 12, lineHeight: 16 },
  centredNote: { textAlign: 'center' },
});
