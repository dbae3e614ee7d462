/*
 * Offers a fixed set of options by wrapping a read-only text field in a pressable and opening a
 * scrolling list below it. The parent owns the choice: a press on an option calls `onSelect`, and
 * the field changes only when the new `value` comes back. The only state kept here is whether the
 * list is open.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import {
  Keyboard,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { RERiri } from './icons/RERiri';
import { Text } from './Text';
import { TextField } from './TextField';

interface Option {
  label: string;
  /**
   * Also serves as the React key, so it must be unique among the options. An option with an empty
   * value can be chosen, but the field then stays blank instead of showing its label.
   */
  value: string;
}

interface Props {
  label: string;
  options: readonly Option[];
  /**
   * Null, undefined or a value that matches no option leaves the field blank and no option
   * selected.
   */
  value?: string | null;
  onSelect: (value: string) => void;
  error?: string;
  /**
   * While the list is open, the field gets gold as its `textColor`, but the arrow and the `style`
   * of the field keep this colour.
   */
  textColor?: string;
  errorColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * There is no input to focus, so `focus()` opens the list instead. A form can thus treat this
   * like its text fields.
   */
  ref?: Ref<{ focus(): void }>;
}

/** A text field whose value is chosen from a list of short texts, which opens below it. */
export function SelectField({
  label,
  options,
  value,
  onSelect,
  error,
  textColor = Theme.text(),
  errorColor,
  containerStyle,
  ref,
}: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const open = () => {
    // Another field may still have the keyboard up, which could cover the list that opens.
    Keyboard.dismiss();
    setIsOpen(true);
  };
  useImperativeHandle(ref, () => ({ focus: open }));
  const current = options.find((option) => option.value === value);

  // The inner field is hidden from screen readers and takes no presses, so the pressable speaks
  // for it. Missing parts are dropped from its label: "Size" with the value "L" and no error is
  // read as "Size, L".
  return (
    <View style={containerStyle}>
      <Pressable
        role="combobox"
        aria-label={[label, current?.value, error].filter(Boolean).join(', ')}
        aria-expanded={isOpen}
        onPress={() => (isOpen ? setIsOpen(false) : open())}
      >
        <View pointerEvents="none" aria-hidden>
          <TextField
            label={label}
            value={current?.value ? current.label : ''}
            error={error}
            textColor={isOpen ? Colors.getGold() : textColor}
            errorColor={errorColor}
            editable={false}
            tabIndex={-1}
            style={{ color: textColor }}
          />
        </View>
        <RERiri name="descend" size={12} color={textColor} style={styles.arrow} />
      </Pressable>
      {isOpen && (
        <ScrollView
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          style={styles.list}
          contentContainerStyle={styles.options}
        >
          {options.map((option) => (
            <Pressable
              key={option.value}
              role="option"
              aria-label={option.label.trim() || 'None'}
              aria-selected={option === current}
              style={[styles.option, option === current && styles.selected]}
              onPress={() => {
                // Called even if the option was already selected, so the parent must accept the
                // same value again.
                onSelect(option.value);
                setIsOpen(false);
              }}
            >
              <Text style={styles.optionText}>{option.label}</Text>
            </Pressable>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  arrow: { position: 'absolute', top: 30, right: 12 },
  list: { maxHeight: 370, marginBottom: 10, borderRadius: 7, backgroundColor: Colors.offWhite2 },
  options: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', padding: 5 },
  option: { minWidth: 44, paddingVertical: 12, paddingHorizontal: 10, borderRadius: 7 },
  selected: { backgroundColor: Colors.lightGoldBG },
  optionText: { fontSize: 16, textAlign: 'center' },
});
