import { Lib } from '../lib/Lib';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import { Store } from '../lib/Store';
import { Trigger } from '../lib/Trigger';

declare module '../lib/Store' {
  interface StoredValues {
    /** The member's team when the colours were stored. */
    'TeamColors.team': string;
  }
}

/** An edition for a whole league uses the colours of the member's team. */
export const TeamColors = {
  /** Shows colours without storing them, so that they are gone after the next start. */
  show(colors?: string) {
    if (!colors) return;
    Lib.Program.current.colors = colors;
    Trigger.fire('Program.set');
  },

  save(colors?: string) {
    Store.set('TeamColors.team', Lib.Member.current.sports_team ?? '');
    if (colors) Store.set('teamColors', colors);
    TeamColors.show(colors);
  },
};

/** Looks up the colours if the member picked the team on another phone. */
async function findColors() {
  const { Member, Program, SportsDataV2 } = Lib;
  const { sports_team } = Member.current;
  const isMissing = () => Store.get('TeamColors.team', '') !== sports_team;
  if (!Program.isUniversal() || !sports_team || !isMissing()) return;
  const teams = await SportsDataV2.getTeams(Program.league());
  if (!teams || Member.current.sports_team !== sports_team || !isMissing()) return;
  TeamColors.save(teams.find(({ slug }) => slug === sports_team)?.colors);
}

Trigger.on('Member.set', 'TeamColors', () => {
  findColors();
});
onAccountSwitch('TeamColors', () => {
  const { Build, Program } = Lib;
  if (!Program.isUniversal()) return;
  Store.rm('teamColors');
  Store.rm('TeamColors.team');
  TeamColors.show(Build.get('COLORS'));
});
