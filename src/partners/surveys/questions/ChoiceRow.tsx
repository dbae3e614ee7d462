import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { FontAwesome } from '../../../ui/icons/FontAwesome';
import { Text } from '../../../ui/Text';

interface Props {
  role: 'radio' | 'checkbox';
  label?: string;
  isChosen: boolean;
  onPress: () => void;
}

const icons = {
  radio: ['circle-o', 'dot-circle-o'],
  checkbox: ['square-o', 'check-square'],
} as const;

export const ChoiceRow = ({ role, label, isChosen, onPress }: Props) => (
  <Pressable role={role} aria-checked={isChosen} onPress={onPress} style={styles.row}>
    <View style={styles.icon}>
      <FontAwesome
        name={icons[role][isChosen ? 1 : 0]}
        size={26}
        color={isChosen ? Colors.getGold() : Colors.mediumGray}
      />
    </View>
    <Text style={styles.label}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingVertical: 6 },
  // The icons differ in width.
  icon: { width: 38 },
  label: { flexShrink: 1, color: Colors.darkGray, fontSize: 20, lineHeight: 26 },
});
