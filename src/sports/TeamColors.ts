import { Lib } from '../lib/Lib';
import { onOtherAccount } from '../lib/onOtherAccount';
import { Store } from '../lib/Store';
import { Trigger } from '../lib/Trigger';

/** An edition for a whole league wears the colours of the member's team. */
export const TeamColors = {
  /** Only for now: the next start brings back the kept ones. */
  show(colors?: string) {
    if (!colors) return;
    Lib.Program.current.colors = colors;
    Trigger.fire('Program.set');
  },

  keep(colors?: string) {
    if (colors) Store.set('teamColors', colors);
    TeamColors.show(colors);
  },
};

onOtherAccount('TeamColors', async () => {
  const { Build, Member, Program, SportsDataV2 } = Lib;
  if (!Program.isUniversal()) return;
  Store.rm('teamColors');
  TeamColors.show(Build.get('COLORS'));
  const { id, sports_team } = Member.current;
  if (!sports_team) return;
  const teams = await SportsDataV2.getTeams(Program.league());
  if (Member.current.id !== id) return;
  TeamColors.keep(teams?.find(({ slug }) => slug === sports_team)?.colors);
});
