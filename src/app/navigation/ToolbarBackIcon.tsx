import { Pressable } from 'react-native';
import { Colors } from '../../account/Colors';
import { Ion } from '../../ui/icons/Ion';

export const ToolbarBackIcon = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    testID="Toolbar Back Button"
    role="button"
    aria-label="Back"
    hitSlop={10}
    onPress={onPress}
  >
    <Ion testID="GenderPicker Back Arrow" name="md-arrow-back" size={30} color={Colors.offWhite} />
  </Pressable>
);
