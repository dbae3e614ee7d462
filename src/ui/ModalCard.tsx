import type { ReactNode } from 'react';
import {
  type DimensionValue,
  ScrollView,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { type ReplayClass, replayClass } from '../platform/sessionReplay';
import { Dimensions } from './Dimensions';
import { Image } from './Image';
import { RERiri } from './icons/RERiri';
import { Text } from './Text';

interface Props {
  closeTestID: string;
  testID: string;
  fsClass?: ReplayClass;
  /** Called after the close button was pressed. */
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A white card with a close button, to be shown with `Lib.Modals.component`. */
export function ModalCard({
  closeTestID,
  testID,
  fsClass = 'fs-unmask',
  onClose,
  style,
  children,
}: Props) {
  const close = () => {
    Lib.Modals.close();
    onClose?.();
  };
  return (
    <View style={[styles.card, style]} testID={testID} {...replayClass(fsClass)}>
      {children}
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Close"
        testID={closeTestID}
        hitSlop={7}
        onPress={close}
        style={styles.close}
      >
        <RERiri name="delete" size={30} color={Colors.gray6} />
      </TouchableOpacity>
    </View>
  );
}

interface PictureProps {
  address: string;
  width: DimensionValue;
  height: DimensionValue;
}

/** A picture on the upper edge of the card. */
export const ModalCardPicture = ({ address, width, height }: PictureProps) => (
  <Image
    source={{ uri: address }}
    style={[styles.picture, { width, height }]}
    imageStyle={styles.rounded}
  />
);

interface TextProps {
  style: StyleProp<ViewStyle>;
  children: string;
}

/** The text of the card. Long texts scroll, so that the buttons stay visible. */
export const ModalCardText = ({ style, children }: TextProps) => (
  <ScrollView style={[styles.block, style]} bounces={false}>
    <Text style={styles.text}>{children}</Text>
  </ScrollView>
);

const styles = StyleSheet.create({
  card: {
    width: Dimensions.SCREEN_WIDTH - 40,
    // Leaves space for a picture above the edge.
    maxHeight: '92%',
    alignItems: 'center',
    paddingHorizontal: 20,
    backgroundColor: Colors.offWhite,
    borderRadius: 10,
  },
  close: { position: 'absolute', top: 7, right: 7, borderRadius: 15 },
  picture: { marginTop: -25 },
  rounded: { borderRadius: 10 },
  block: { flexGrow: 0, flexShrink: 1 },
  text: { color: Colors.gray, fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
