import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Colors } from '../account/Colors';
import { useTrigger } from '../lib/rendering/useTrigger';
import { Trigger } from '../lib/Trigger';
import { Util } from '../lib/Util';
import { platformName } from '../platform/platformName';
import { Dimensions } from './Dimensions';
import { RERiri } from './icons/RERiri';
import { Text } from './Text';

declare module '../lib/Trigger' {
  interface Events {
    /** A dropdown was opened. All others close. */
    'KRDropdown.openMenu': { key: string };
  }
}

export interface DropdownOption {
  /** The text, which must be unique among the options. */
  label: string;
  value?: string;
  itemColor?: string;
  textColor?: string;
}

interface Props<Option> {
  data: readonly Option[];
  /** The option that is chosen at first. */
  value: Option;
  width?: number;
  borderRadius?: number;
  onSelect?: (option: Option) => void;
  testID?: string;
}

/** Shows the chosen option, and the others when it is pressed. */
export function KRDropdown<Option extends DropdownOption>({
  data,
  value,
  width = Dimensions.SCREEN_WIDTH / 2,
  borderRadius = 0,
  onSelect,
  testID,
}: Props<Option>) {
  const [key] = useState(Util.guid);
  const [current, setCurrent] = useState(value);
  const [isOpen, setIsOpen] = useState(false);
  useTrigger('KRDropdown.openMenu', (opened) => opened?.key !== key && setIsOpen(false));

  const toggle = () => {
    if (!isOpen) Trigger.fire('KRDropdown.openMenu', { key });
    setIsOpen(!isOpen);
  };
  const select = (option: Option) => {
    onSelect?.(option);
    setCurrent(option);
    setIsOpen(false);
  };
  const others = data.filter(({ label }) => label !== current.label);
  const top = { borderTopLeftRadius: borderRadius, borderTopRightRadius: borderRadius };
  const bottom = { borderBottomLeftRadius: borderRadius, borderBottomRightRadius: borderRadius };

  const rows = others.map((option, index) => (
    <TouchableOpacity
      key={option.label}
      accessibilityRole="menuitem"
      activeOpacity={0.3}
      onPress={() => select(option)}
      style={[
        styles.row,
        { width, backgroundColor: option.itemColor },
        index === others.length - 1 && bottom,
      ]}
    >
      <Label option={option} width={width} />
    </TouchableOpacity>
  ));

  return (
    <View style={[{ width }, isOpen && styles.open]} testID={testID}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        activeOpacity={0.3}
        onPress={toggle}
        style={[styles.row, { width, backgroundColor: current.itemColor }, top, !isOpen && bottom]}
      >
        <Label option={current} width={width} />
        <RERiri name="descend" size={12} color="white" />
      </TouchableOpacity>
      {isOpen &&
        // On iOS, the open list covers the views below it. On Android, it moves them down.
        (platformName === 'ios' ? (
          <ScrollView style={[styles.overlay, bottom]}>{rows}</ScrollView>
        ) : (
          rows
        ))}
    </View>
  );
}

const Label = ({ option, width }: { option: DropdownOption; width: number }) => (
  <Text
    numberOfLines={1}
    style={[styles.label, { maxWidth: width - 45, color: option.textColor ?? 'white' }]}
  >
    {option.label}
  </Text>
);

const styles = StyleSheet.create({
  open: { zIndex: 1 },
  row: {
    height: 38,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  label: {
    fontSize: 14,
    textShadowColor: 'rgba(0, 0, 0, 0.3)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 1,
  },
  overlay: {
    position: 'absolute',
    top: 38,
    maxHeight: 190,
    backgroundColor: Colors.textGray,
  },
});
