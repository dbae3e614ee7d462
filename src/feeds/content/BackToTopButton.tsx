import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { platformName } from '../../platform/platformName';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Ion } from '../../ui/icons/Ion';

interface Props {
  onPress: () => void;
  /** The rotation of the arrow in degrees. At 0, it points up. */
  rotation: number;
}

/** A floating button in the lower right corner of a long list. */
export const BackToTopButton = ({ onPress, rotation }: Props) => (
  <View style={styles.corner}>
    <AwesomeButton
      theme="blue"
      testID="Back To Top"
      borderRadius={25}
      style={styles.button}
      onPress={onPress}
    >
      <View style={{ transform: [{ rotate: `${rotation}deg` }] }}>
        <Ion name={arrow} size={20} color={Colors.offWhite} />
      </View>
    </AwesomeButton>
  </View>
);

const arrow = platformName === 'ios' ? 'ios-arrow-up' : 'md-arrow-up';

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 20, bottom: 20 },
  button: { width: 50, height: 50 },
});
