import { useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import type { LeagueTeam } from '../../sports/records';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';

interface Props {
  team: LeagueTeam;
  isSelected: boolean;
  onPress: (team: LeagueTeam, icon: View | null) => void;
}

const size = Dimensions.SCREEN_WIDTH / 4 - 5;

export function TeamPickerIcon({ team, isSelected, onPress }: Props) {
  const icon = useRef<View>(null);
  return (
    <Pressable
      ref={icon}
      role="radio"
      aria-checked={isSelected}
      aria-label={team.team_name}
      testID={`${team.team_name} Icon`}
      onPress={() => onPress(team, icon.current)}
      style={[styles.cell, isSelected && styles.selected]}
    >
      {team.headshot ? (
        <Image source={{ uri: team.headshot }} style={styles.logo} imageStyle={styles.rounded} />
      ) : (
        <View style={styles.logo} />
      )}
      <Text style={[styles.name, { color: Theme.text() }]}>{team.team_name}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cell: {
    width: size,
    minHeight: size,
    alignItems: 'center',
    paddingVertical: 5,
    borderWidth: 3,
    borderColor: 'transparent',
    borderRadius: 10,
  },
  selected: { borderColor: Colors.green },
  logo: { width: size - 25, height: size - 25 },
  rounded: { borderRadius: 10 },
  name: { marginTop: 4, fontSize: 12, fontWeight: '300', textAlign: 'center' },
});
