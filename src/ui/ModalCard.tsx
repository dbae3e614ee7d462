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
  /** Runs after the cross has closed the card. */
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A white card that stands alone in the modal window and brings the cross that closes it. */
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

/** Sits half outside the card's upper edge. */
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

/** Scrolls when it is long: the card's cross and buttons stay in reach. */
export const ModalCardText = ({ style, children }: TextProps) => (
  <ScrollView style={[styles.block, style]} bounces={false}>
    <Text style={styles.text}>{children}</Text>
  </ScrollView>
);

const styles = StyleSheet.create({
  card: {
    width: Dimensions.SCREEN_WIDTH - 40,
    // Leaves room for a picture above the edge.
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
