import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { FontAwesome } from './icons/FontAwesome';
import { Text } from './Text';

interface Props {
  /** The initial state. */
  checked?: boolean;
  label?: string;
  /** A red text under the label that shows until the box is checked. */
  not_checked_note?: string;
  onChange: (isChecked: boolean) => void;
  /** The colour of the empty box and the label. */
  baseColor?: string;
}

export function CheckBox({
  checked = false,
  label = '',
  not_checked_note = '',
  onChange,
  baseColor = '',
}: Props) {
  const [isChecked, setIsChecked] = useState(checked);
  const color = baseColor || Colors.mediumGray;
  const press = () => {
    onChange(!isChecked);
    setIsChecked(!isChecked);
  };

  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      activeOpacity={0.3}
      onPress={press}
      style={styles.row}
    >
      <View style={styles.box}>
        <FontAwesome
          name={isChecked ? 'check-square' : 'square-o'}
          size={25}
          color={isChecked ? Theme.contrastColor() : color}
        />
      </View>
      <View style={styles.texts}>
        <Text style={{ color }}>{label}</Text>
        {!isChecked && not_checked_note !== '' && (
          <Text style={styles.note}>{not_checked_note}</Text>
        )}
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 5 },
  // The two glyphs have different widths.
  box: { width: 34 },
  texts: { flexShrink: 1 },
  note: { color: 'red' },
});
