/*
 * Lists the races that have not started yet, as a shortened widget or as a whole screen. The races
 * come from `useRaces`, and `RacingSection` adds the heading and the button.
 */
import { Lib } from '../../lib/Lib';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { onPage } from '../../ui/onPage';
import { EmptyWidget, type WidgetProps } from '../EmptyWidget';
import { useRaces } from '../leagueData';
import { NascarRace } from './NascarRace';
import { RacingSection } from './RacingSection';

const tints = ['#333', '#ae8103', '#c33638', '#127bc0'];

interface Props extends WidgetProps {
  limit?: number;
}

/** The upcoming races. With a `limit`, it shows only the next ones and a button for all. */
export function NascarSchedule({ limit, navigation }: Props) {
  const isShown = Lib.Program.is('track-perks');
  // The hook has to run before the early return, since React needs the same hooks on each render.
  const races = useRaces(isShown);
  if (!isShown) return <EmptyWidget navigation={navigation} list={races} />;
  // Past races are removed before the cut, so they don't use up the limit. Without a limit,
  // `slice` keeps all.
  const next = races.data
    ?.filter(({ game_start_time }) => !TimeHelper.hasPassed(game_start_time))
    .slice(0, limit);
  return (
    <RacingSection
      title="UPCOMING RACES"
      isShortened={limit !== undefined}
      buttonText="View All Upcoming Races"
      screen="nascar_schedule"
    >
      {!next?.length && <EmptyWidget navigation={navigation} list={races} />}
      {next?.map((race, index) => (
        <NascarRace
          key={race.id ?? index}
          race={race}
          index={index}
          backgroundColor={tints[index % tints.length]}
        />
      ))}
    </RacingSection>
  );
}

export const NascarScheduleScreen = onPage(NascarSchedule);
