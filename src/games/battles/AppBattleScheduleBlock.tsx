import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { useBattles } from './battleData';
import { openBattle } from './openBattle';
import type { SeriesRecord } from './records';
import { hourText } from './times';

interface Props {
  begins: Date;
  /** When the current hour began. */
  now: Date;
  series: readonly SeriesRecord[];
}

/** The battles of one hour. Those of the current hour can be joined. */
export function AppBattleScheduleBlock({ begins, now, series }: Props) {
  const isNow = begins.getTime() === now.getTime();
  return (
    <View
      aria-current={isNow ? 'time' : undefined}
      style={[styles.block, isNow && { backgroundColor: `${Colors.contrastColor(true)}80` }]}
    >
      <Text style={[styles.time, { color: isNow ? Theme.gold() : Theme.text('disclaimer') }]}>
        {hourText(begins)}
      </Text>
      <View
        style={[
          styles.games,
          { borderColor: Theme.text('disclaimer') },
          begins < now && styles.past,
        ]}
      >
        {series.map((each) => (
          <View key={each.id} style={styles.game}>
            <Image
              source={{ uri: each.icon }}
              style={[styles.icon, Theme.shadow()]}
              imageStyle={styles.rounded}
            />
            <Text
              numberOfLines={2}
              style={[styles.title, { color: Theme.text(isNow ? 'title' : 'disclaimer') }]}
            >
              {each.title}
            </Text>
            {isNow && <JoinButton title={each.title} />}
          </View>
        ))}
      </View>
    </View>
  );
}

function JoinButton({ title }: Pick<SeriesRecord, 'title'>) {
  const { data: battles } = useBattles();
  const join = () => {
    const battle = battles?.find((each) => each.title === title);
    if (battle) return openBattle(battle);
    Lib.Router.back();
    Lib.Router.goto('app_battle', { source: 'app_battle_schedule_block' });
  };
  return (
    <AwesomeButton text="Join" style={styles.join} containerStyle={styles.button} onPress={join} />
  );
}

const styles = StyleSheet.create({
  block: { flexDirection: 'row', paddingHorizontal: 15 },
  time: { width: 70, paddingTop: 12, fontSize: 16, fontWeight: 'bold' },
  games: { flex: 1, minHeight: 44, borderTopWidth: StyleSheet.hairlineWidth, paddingVertical: 6 },
  past: { opacity: 0.5 },
  game: { flexDirection: 'row', alignItems: 'center', columnGap: 12, paddingVertical: 6 },
  icon: { width: 50, height: 50, borderRadius: 10 },
  rounded: { borderRadius: 10 },
  title: { flex: 1, fontSize: 16, lineHeight: 20, fontWeight: 'bold' },
  join: { width: 70, height: 36 },
  button: { marginTop: 0 },
});
