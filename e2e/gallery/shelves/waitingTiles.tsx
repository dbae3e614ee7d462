import { AdTracking } from '../../../src/lib/AdTracking';
import { Lib, provide } from '../../../src/lib/Lib';
import { serverData } from '../../../src/lib/useServerData';
import { Text } from '../../../src/ui/Text';
import type { Shelf } from '../Shelf';

const picture = 'http://gallery.test/picture.png';
const note = (text: string) => () => <Text style={{ padding: 20 }}>{text}</Text>;

const team = (name: string, colors: string) => ({
  name,
  colors,
  headshot: picture,
  region_label: 'Green Bay',
  slug: name,
});
const packers = team('Packers', '#203731,#ffb612');
const bears = team('Bears', '#0b162a,#c83803');
const rows = [packers, bears, team('Lions', '#0076b6'), team('Vikings', '')];

const services = {
  SportsData: {
    currentGame: async () => ({ home_sports_team: packers, away_sports_team: bears }),
    getStandings: async () => ({
      season_label: '2026 Season',
      conferences: [
        {
          divisions: [
            {
              name: 'NFC North',
              teams: rows.map((sports_team, index) => ({
                division_rank: index + 1,
                wins: 10 - index,
                losses: 6 + index,
                ties: index % 2,
                win_pct: '.618',
                sports_team,
              })),
            },
          ],
        },
      ],
    }),
  },
  ScheduleGame: note('The game'),
  Team: {
    parseColors: (colors: string) => [...colors.split(','), '#cccccc'],
  },
  Subscription: {
    getTeamSubscriptions: () => [],
    getSubscriptions: async () =>
      ['Aaron Field', 'Bo Marsh', 'Cyrus Abernathy Longfellow', 'Dee Pike'].map((fullname, id) => ({
        id,
        key_type: 'player',
        fullname,
        team_name: id > 1 ? 'Bears' : 'Packers',
        colors: (id > 1 ? bears : packers).colors,
        number: String(id * 7 || ''),
        position: 'Quarterback',
        headshot: id === 1 ? '' : picture,
      })),
  },
  Adjoe: {
    start: async () => true,
    setProfile() {},
    sendEvent() {},
    canShowOfferwall: async () => true,
    requestRewards: async () => ({ reward: 1200, available_for_payout: 200, already_spent: 1000 }),
    showOfferwall() {},
  },
};

const keys = ['trivia_2', 'extended_play_2', 'team_standings', 'team_schedule', 'players'];

/** Stands in for the services that these tiles wait for. */
function show(key: string) {
  for (const [name, service] of Object.entries(services)) {
    if (!(name in Lib)) provide({ [name]: () => service });
  }
  Object.assign(AdTracking, { _adId: 'gallery', _canTrack: true });
  Object.assign(Lib.Member.current, { sports_team: packers.slug, sports_team_icon: picture });
  serverData.setQueryData(
    ['league teams', Lib.Program.league()],
    [{ slug: packers.slug, team_name: packers.name }],
  );
  return Lib.TileRegistry.render(key, 'Gallery');
}

export const waitingTiles: Shelf = Object.fromEntries(keys.map((key) => [key, () => show(key)]));
