/*
 * Form controls and foldable text with fixed sample values. Most entries are plain elements with
 * empty handlers, so nothing here takes up a choice and passes it back as a new value. The
 * foldable text is the exception: it needs state, so it lives in a component of its own.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Colors } from '../../../src/account/Colors';
import { Theme } from '../../../src/account/Theme';
import { CheckBox } from '../../../src/ui/CheckBox';
import { Collapsible } from '../../../src/ui/Collapsible';
import { Empty } from '../../../src/ui/Empty';
import { KRDropdown } from '../../../src/ui/KRDropdown';
import { SearchBar } from '../../../src/ui/SearchBar';
import { SelectField } from '../../../src/ui/SelectField';
import { Styles } from '../../../src/ui/Styles';
import { Text } from '../../../src/ui/Text';
import type { Shelf } from '../Shelf';

/**
 * The dropdowns receive these same objects both as `value` and within `data`, so the selection
 * matches an item by identity as well as by label.
 */
const all = { label: 'ALL', itemColor: Colors.teal2 };
const games = { label: 'GAMES', itemColor: Colors.activityPurple };
const surveys = { label: 'SURVEYS', itemColor: Colors.activityBrown };

export const inputs: Shelf = {
  // One dropdown starts on ALL and the other on GAMES, over the same three items.
  dropdowns: () => (
    <View style={{ flexDirection: 'row', gap: 10 }}>
      {[all, games].map((value) => (
        <KRDropdown
          key={value.label}
          data={[all, games, surveys]}
          value={value}
          width={180}
          borderRadius={3}
        />
      ))}
    </View>
  ),
  'select field': () => (
    <SelectField
      label="STATE"
      options={['CA', 'OR', 'WA'].map((value) => ({ label: value, value }))}
      value="WA"
      onSelect={() => {}}
    />
  ),
  'check box': () => (
    <CheckBox
      label="I agree to the terms of use"
      not_checked_note="Required"
      onChange={() => {}}
      baseColor={Theme.text()}
    />
  ),
  'check box, checked': () => (
    <CheckBox
      label="I agree to the terms of use"
      checked
      onChange={() => {}}
      baseColor={Theme.text()}
    />
  ),
  search: () => <SearchBar placeholder="Find a gift card" />,
  'search, filled': () => <SearchBar value="Coffee" />,
  collapsible: () => <Folding />,
  'list, empty': () => <Empty />,
};

/**
 * State hooks need a component. The entry above is a plain function that returns this element, so
 * the state belongs to the mounted element and each mount starts folded.
 */
function Folding() {
  // The sentence of 36 characters is repeated ten times, which gives 360 characters, far more than
  // fits into the folded height of 40. Each tap on the label flips the state, and the label names
  // what the next tap will do.
  const [isFolded, setIsFolded] = useState(true);
  return (
    <View style={{ padding: 15, backgroundColor: 'white', borderRadius: 10 }}>
      <Collapsible collapsed={isFolded} collapsedHeight={40}>
        <Text>{'Build a castle, defend it, and win. '.repeat(10)}</Text>
      </Collapsible>
      <Text onPress={() => setIsFolded(!isFolded)} style={Styles.text.title}>
        {isFolded ? 'SEE MORE' : 'LESS'}
      </Text>
    </View>
  );
}
