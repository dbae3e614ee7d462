import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { useFollowedTeams } from '../../sports/useFollowed';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { KRDropdown } from '../../ui/KRDropdown';
import { SearchBar } from '../../ui/SearchBar';
import { Text } from '../../ui/Text';
import { useSearch } from '../../ui/useSearch';
import { TeamGearModal } from './TeamGearModal';

/** The parameters for the catalogue. */
interface GearChoice {
  provider: string;
  gender: string;
  order: string;
  q: string;
  program_ids: readonly number[];
}

const option = (label: string, value = '') => ({ label, value, itemColor: Colors.gray });

const providers = [
  option('All Providers'),
  option('Fanatics', 'fanatics'),
  option('Cracker Jacks', 'peanutsandcrackerjacks'),
] as const;
const genders = [
  option('No Filter'),
  option('Men', 'm'),
  option('Women', 'f'),
  option('Youth', 'y'),
  option('Baby', 'b'),
] as const;
const popular = option('Popular', 'popularity desc');
const ordersByPoints = [
  popular,
  option('Low Points', 'points asc'),
  option('High Points', 'points desc'),
] as const;
const ordersByPrice = [
  popular,
  option('Low Price', 'price asc'),
  option('High Price', 'price desc'),
] as const;

export const firstChoice = (): GearChoice => ({
  provider: '',
  gender: '',
  order: popular.value,
  q: '',
  program_ids: [],
});

interface Props {
  mode?: string;
  choice: GearChoice;
  onChange: (choice: GearChoice) => void;
}

/** The search, filters and order of the gear list. */
export function GearFilter({ mode, choice, onChange }: Props) {
  const [isOpen, setOpen] = useState(false);
  const change = (part: Partial<GearChoice>) => onChange({ ...choice, ...part });
  const field = useSearch((q) => q !== choice.q && change({ q }));
  const canChooseTeams = useFollowedTeams().length > 1 && !Lib.Program.is('track-perks');
  const chooseTeams = () =>
    Lib.Modals.component(
      <TeamGearModal
        program_ids={choice.program_ids}
        onChange={(program_ids) => change({ program_ids })}
      />,
    );
  const menus = [
    { name: 'Provider', data: providers, field: 'provider' },
    { name: 'Filter', data: genders, field: 'gender' },
    { name: 'Sort', data: mode === 'shopping' ? ordersByPrice : ordersByPoints, field: 'order' },
  ] as const;

  return (
    <View style={styles.container}>
      <Text style={[styles.toggle, { color: Theme.text() }]} onPress={() => setOpen(!isOpen)}>
        FILTER / SEARCH
      </Text>
      {isOpen && (
        <>
          <SearchBar {...field} placeholder="Search Gear" showIcon={!field.value} />
          <View style={styles.menus}>
            {menus.map(({ name, data, field }) => (
              <View key={name}>
                <Text style={[styles.label, { color: Theme.text() }]}>{name}</Text>
                <KRDropdown
                  data={data}
                  value={data.find(({ value }) => value === choice[field]) ?? data[0]}
                  width={menuWidth}
                  borderRadius={5}
                  onSelect={({ value }) => value !== choice[field] && change({ [field]: value })}
                />
              </View>
            ))}
          </View>
          {canChooseTeams && <AwesomeButton text="Choose Teams" onPress={chooseTeams} />}
        </>
      )}
    </View>
  );
}

const menuWidth = (Dimensions.SCREEN_WIDTH - 50) / 3;

const styles = StyleSheet.create({
  // The menus open over the list.
  container: { zIndex: 1, paddingBottom: 10 },
  toggle: { alignSelf: 'flex-end', padding: 15, fontSize: 13, fontWeight: 'bold' },
  menus: { flexDirection: 'row', justifyContent: 'center', columnGap: 10, marginTop: 15 },
  label: { marginBottom: 4, fontSize: 12 },
});
