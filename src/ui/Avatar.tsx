import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../account/Colors';
import { SVG } from './icons/SVG';

interface Props {
  /** The diameter. */
  size: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The same portrait for every member, in the edition's colour. */
export const Avatar = ({ size, style, testID = 'Avatar' }: Props) => (
  <View
    testID={testID}
    style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, style]}
  >
    <SVG name="avatar" fills={Colors.programButtonType(false, true, true)} size={size} />
  </View>
);

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.offWhite,
    overflow: 'hidden',
  },
});
