import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Theme } from '../../account/Theme';
import { getTeams } from '../../app/state/selectors';
import { dispatch, setTeams } from '../../lib/actions';
import { Lib } from '../../lib/Lib';
import { usePolling } from '../../lib/server/usePolling';
import type { LeagueTeam } from '../../sports/records';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { Loader } from '../../ui/Loader';
import { Text } from '../../ui/Text';
import { Unavailable } from '../../ui/Unavailable';
import type { StepProps } from './finishStep';
import { SetupStep } from './SetupStep';
import { TeamPickerIcon } from './TeamPickerIcon';
import { useAnswer } from './useAnswer';

/** The divisions of each league that has an edition for all its teams. */
const divisions: Record<string, readonly string[] | undefined> = {
  NFL: [
    'AFC North',
    'AFC East',
    'AFC South',
    'AFC West',
    'NFC North',
    'NFC East',
    'NFC South',
    'NFC West',
  ],
};

/** The setup step that asks for the member's team. The app takes on the colours of the selected one. */
export function TeamPicker(props: StepProps) {
  const { Event, Member, Program, TeamColors } = Lib;
  const fromMenu = props.fromMenu === true;
  const league = Program.league();
  const teams = useTeams(league);
  const [selected, setSelected] = useState<LeagueTeam>();
  const savedColors = useRef(Program.current.colors);
  const page = useRef<ScrollView>(null);
  const list = useRef<View>(null);
  const panel = useRef<View>(null);
  const { isSaving, save } = useAnswer(props, { menuEnd: leaveMenu });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, on mount
  useEffect(() => {
    if (!fromMenu) Event.track('team_question_impression');
  }, []);

  const select = (team: LeagueTeam, icon: View | null) => {
    if (isSaving) return;
    setSelected(team);
    TeamColors.show(team.colors);
    // The panel with the button appears now, and may cover the team.
    setTimeout(() => {
      icon?.measureInWindow((_left, top, _width, height) =>
        panel.current?.measureInWindow((_panelLeft, panelTop) => {
          if (top + height > panelTop) showAgain(icon);
        }),
      );
    }, 100);
  };
  const showAgain = (icon: View) => {
    if (!list.current) return;
    icon.measureLayout(list.current, (_left, top) =>
      page.current?.scrollTo({ y: top - Dimensions.SCREEN_HEIGHT / 4 }),
    );
  };
  const next = async () => {
    const { slug, headshot, colors } = selected ?? {};
    if (!slug) return;
    if (!fromMenu && !Member.current.sports_team) Event.track('onboarding_team_selected_complete');
    const team = { sports_team: slug, sports_team_icon: headshot };
    if (await save(team, (fields) => Member.chooseTeam(fields, slug))) {
      savedColors.current = colors;
      TeamColors.save(colors);
    } else TeamColors.show(savedColors.current);
  };

  const sections = divisions[league];
  if (!sections) return <Unavailable />;
  if (!teams.length) return <Loader />;
  const outlined = selected?.slug ?? Member.current.sports_team;
  const buttonText = fromMenu ? 'Save' : 'Next';
  return (
    <SetupStep
      title={fromMenu ? undefined : `${league} teams`}
      ref={page}
      testID="Team Picker Scroll"
      footer={
        selected && (
          <View ref={panel} collapsable={false}>
            <Text style={[styles.cheer, { color: Theme.text() }]}>
              Let's Go {selected.team_name}!
            </Text>
            <AwesomeButton
              testID="TeamPickerButton"
              text={isSaving ? 'Saving' : buttonText}
              loading={isSaving}
              disabled={isSaving}
              onPress={next}
              style={styles.button}
            />
          </View>
        )
      }
    >
      <View ref={list} role="radiogroup" aria-label="Your team" style={styles.sections}>
        {sections.map((section) => (
          <View key={section}>
            <Text role="heading" style={styles.section}>
              {section.toUpperCase()}
            </Text>
            <View style={styles.row}>
              {teams
                .filter(({ division }) => division === section)
                .map((team) => (
                  <TeamPickerIcon
                    key={team.slug}
                    team={team}
                    isSelected={team.slug === outlined}
                    onPress={select}
                  />
                ))}
            </View>
          </View>
        ))}
      </View>
    </SetupStep>
  );
}

/** Requests the league's teams again and again until they arrive. */
function useTeams(league: string): readonly LeagueTeam[] {
  const teams = useSelector(getTeams);
  const isMissing = league in divisions && !teams.length;
  usePolling(isMissing, async () => {
    const list = await Lib.SportsDataV2.getTeams(league);
    if (list) dispatch(setTeams(list));
  });
  return teams;
}

function leaveMenu() {
  if (Lib.Member.isOnboarding()) Lib.Router.goHome();
  else Lib.Router.goto('team_room');
}

const styles = StyleSheet.create({
  sections: { alignSelf: 'stretch' },
  section: {
    paddingVertical: 5,
    paddingHorizontal: 10,
    backgroundColor: '#e3e3e3',
    fontWeight: 'bold',
  },
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
  cheer: {
    marginTop: 20,
    marginHorizontal: 10,
    fontSize: 24,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  button: { width: Dimensions.SCREEN_WIDTH - 20 },
});
