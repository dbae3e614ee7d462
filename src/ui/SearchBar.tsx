/*
 * Draws a text input in a box with an inset shadow and lays a search icon over its right end. The
 * input is controlled: typed text goes out through `onChangeText` and has to come back as `value`,
 * or the field returns to the old text. The other accepted input props pass straight through.
 */
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../account/Colors';
import { Dimensions } from './Dimensions';
import { fontFamily } from './font';
import { FontAwesome } from './icons/FontAwesome';
import { insetShadow } from './insetShadow';

/**
 * These props are spread before `value`, the placeholder and the style, so they can't replace what
 * the component sets there.
 */
interface Props
  extends Pick<
    TextInputProps,
    | 'onBlur'
    | 'onChangeText'
    | 'onSubmitEditing'
    | 'placeholder'
    | 'placeholderTextColor'
    | 'testID'
  > {
  value?: string;
  iconColor?: string;
  /**
   * Also widens the right padding of the text to 55, so that long text ends before the icon: 15
   * from the edge, 30 for the icon and 10 between them.
   */
  showIcon?: boolean;
  /**
   * Comes last in the style of the input, so it can override the width and the padding beside the
   * icon.
   */
  inputStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  width?: number;
}

/** A search field. The parent component keeps the text. */
export const SearchBar = ({
  value = '',
  placeholder = '',
  placeholderTextColor = Colors.gray6,
  iconColor = Colors.gray6,
  showIcon = true,
  inputStyle,
  containerStyle,
  width = Dimensions.SCREEN_WIDTH - 30,
  ...input
}: Props) => (
  <View style={[styles.container, containerStyle]}>
    <View style={[styles.box, insetShadow, { width }]}>
      <TextInput
        role="searchbox"
        aria-label={placeholder || 'Search'}
        allowFontScaling={false}
        returnKeyType="search"
        {...input}
        value={value}
        placeholder={placeholder}
        placeholderTextColor={placeholderTextColor}
        style={[styles.input, showIcon && styles.besideIcon, { width }, inputStyle]}
      />
      {showIcon && (
        <View style={styles.icon}>
          <FontAwesome name="search" size={30} color={iconColor} />
        </View>
      )}
    </View>
  </View>
);

/**
 * The icon lies on top of the input, and without `pointerEvents: 'none'` a press on it would not
 * reach the field.
 */
const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  box: { backgroundColor: Colors.offWhite, borderRadius: 5 },
  input: {
    height: 50,
    paddingHorizontal: 15,
    color: Colors.textBase,
    borderRadius: 5,
    fontFamily,
    fontSize: 16,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  besideIcon: { paddingRight: 55 },
  icon: { position: 'absolute', right: 15, bottom: 12, pointerEvents: 'none' },
});
