import { Lib } from '../lib/Lib';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import { formatNumber, toPoints } from '../lib/records/points';
import { textOf } from '../lib/records/textOf';
import { rememberAccount } from '../lib/rememberAccount';
import { newestResponses } from '../lib/server/newestResponses';
import {
  listIn,
  listOf,
  noResponseText,
  outcomeOf,
  recordWith,
  type ServerResponse,
} from '../lib/server/response';
import { sendOnce } from '../lib/server/sendOnce';
import { Trigger } from '../lib/Trigger';
import { PrizeModal } from './points/PrizeModal';

type ContestKind = 'hourly' | 'daily' | 'custom' | 'specials';

/** One run of a drawing. */
export interface ContestOccurrence {
  id?: number;
  name?: string;
  body?: string;
  assets_folder?: string;
  /** "by_pay" costs points; any other counts events. */
  entry_type?: string;
  entry_points?: number | null;
  entry_count?: number;
  max_entries_per_player?: number | null;
  entry_event_name?: string | null;
  entry_event_count?: number | null;
  event_count?: number;
  /** The screen on which these events happen. */
  entry_event_target?: string | null;
  call_to_action?: string;
  end_at?: string;
  previous_winner?: { name?: string; avatar?: string } | null;
  /** "points_awarded", or a prize that is shipped. */
  prize_type?: string;
  points?: number;
  /** The screen on which points that were won are spent. */
  prize_target?: string | null;
}

interface Winnings {
  /** "yes" or "no" */
  status?: string;
  occurrences?: ContestOccurrence[];
}

declare module '../lib/Trigger' {
  interface Events {
    /** An entry to a drawing was paid for. */
    'Points.used': undefined;
  }
}

const entered = 'You have been entered to win!';
const beginWinCheck = newestResponses();
/** The entries of this run by their drawing. */
const counted = new Map<ContestOccurrence['id'], number>();
let isEntering = false;

/** Drawings, entered with points or by what a member does. */
export const Contests = {
  /** Those of a kind that run now; nothing when the server tells of none. */
  async getContest(kind: ContestKind): Promise<ContestOccurrence[] | undefined> {
    const response = await Lib.Remote.get(`/contests/get_${kind}`);
    // Of the hourly ones there is one at a time, which comes by itself.
    const single = recordWith(response, 'id');
    return single ? [single] : listOf<ContestOccurrence>(response);
  },

  /** "" without a picture. */
  getContestPrizeImageUrl({ assets_folder }: ContestOccurrence = {}): string {
    if (!assets_folder) return '';
    return `${assets_folder.replace(/\/$/, '')}/${Lib.Build.get('PROGRAM_ID')}.jpg`;
  },

  /** Pays for an entry and shows it. Answers whether the member is in. */
  async create_entry(contest: ContestOccurrence): Promise<boolean> {
    if (isEntering) return false;
    isEntering = true;
    const { Event, Modals } = Lib;
    const isSameAccount = rememberAccount();
    const { isIn, reason } = await enter(contest);
    isEntering = false;
    if (!isSameAccount()) return false;
    if (!isIn) {
      Modals.alert(reason || 'Please try again later.', 'Sorry');
      return false;
    }
    Event.track('entered_by_pay');
    Trigger.fire('Points.used');
    Modals.component(
      <PrizeModal
        title={entered}
        subtitle="Good luck! We'll notify you if you win."
        image={Contests.getContestPrizeImageUrl(contest)}
      />,
    );
    return true;
  },

  /** Shows what the member has won and not confirmed yet. */
  async isWinner(): Promise<void> {
    const isNews = beginWinCheck();
    const won = await loadWon();
    // An ad over the whole screen would be gone. The next return to the app asks again.
    if (!won || Lib.Router.overTaken || !isNews()) return;
    for (const contest of won) {
      // One at a time, and none over a card in which the member types.
      if (Lib.Modals.visible()) return;
      Lib.Modals.component(
        <PrizeModal
          title={`You won ${contest.name}!`}
          subtitle="Please make sure your information is correct before confirming."
          ribbonText="Your Prize!"
          image={Contests.getContestPrizeImageUrl(contest)}
          options={[
            { title: 'Confirm now', theme: 'primary', callback: () => confirm(contest) },
            { title: 'Confirm later', theme: 'secondary' },
          ]}
        />,
      );
    }
  },
};

/** What the member has won and not confirmed yet; nothing when the server doesn't tell. */
async function loadWon(): Promise<ContestOccurrence[] | undefined> {
  const response = await Lib.Remote.get<Winnings>('/contests/is_winner');
  if (response.failed) return undefined;
  return response.body?.status === 'yes' ? listIn(response, 'occurrences') : [];
}

async function enter(contest: ContestOccurrence) {
  const { Member, Remote, Reward } = Lib;
  const { id, entry_points } = contest;
  const { points } = Member.current;
  const isSameAccount = rememberAccount();
  const before = entriesOf(contest);
  const response = await sendOnce<{ message?: string }>(
    `contest ${id}`,
    () => Remote.get('/contests/create_entry', { contest_occurrence_id: id }),
    async () => {
      const now = await find(contest);
      return now && (toPoints(now.entry_count) > before ? { message: entered } : null);
    },
  );
  if (!isSameAccount()) return { isIn: false };
  if (!response) return { isIn: false, reason: 'We could not find out whether you are in.' };
  const isIn = !response.failed && response.body?.message === entered;
  if (isIn) counted.set(id, before + 1);
  // The server may have told the new balance before it answers.
  if (isIn && Member.current.points === points) Reward.rm_points(toPoints(entry_points));
  Member.load();
  return { isIn, reason: reasonIn(response) };
}

/** The member's entries so far. What is on screen may not have the last one yet. */
const entriesOf = ({ id, entry_count }: ContestOccurrence) =>
  Math.max(toPoints(entry_count), counted.get(id) ?? 0);

/** A drawing as the server has it now; nothing when it doesn't tell. */
async function find({ id }: ContestOccurrence): Promise<ContestOccurrence | undefined> {
  for (const kind of ['specials', 'custom', 'daily', 'hourly'] as const) {
    const contests = await Contests.getContest(kind);
    const contest = contests?.find((other) => other.id === id);
    if (contest) return contest;
  }
  return undefined;
}

async function confirm(contest: ContestOccurrence) {
  const { Member, Modals, Remote } = Lib;
  const response = await sendOnce<{ message?: string }>(
    `won contest ${contest.id}`,
    () => Remote.get('/contests/confirm_winner', { contest_occurrence_id: contest.id }),
    async () => {
      const won = await loadWon();
      return won && (won.some(({ id }) => id === contest.id) ? null : { message: 'success' });
    },
  );
  if (response?.failed !== false || response.body?.message !== 'success') {
    const reason = response && reasonIn(response);
    if (reason) Modals.alert(`An error occurred: '${reason}'`, 'Whoops!');
    else Modals.alert(noResponseText, 'Sorry');
    return;
  }
  if (contest.prize_type === 'points_awarded') offerToRedeem(contest);
  else {
    const person = await Member.fetchPII();
    const place = person?.address ? ` to ${person.address}` : '';
    Modals.alert(`We will be shipping ${contest.name}${place}`, 'Congrats!');
  }
  Member.load();
}

/** Why the server refused. Its `message` tells of success too. */
const reasonIn = (response: ServerResponse<{ message?: string }>) =>
  outcomeOf(response).reason || textOf(response.body?.message);

function offerToRedeem({ name, points, prize_target }: ContestOccurrence) {
  const redeem = () => Lib.Router.follow(prize_target || 'prizes');
  Lib.Modals.fork(
    'Congrats!',
    `You just got ${formatNumber(toPoints(points))} points\nto go redeem your\n${name}\nRedeem Now?`,
    [{ title: 'Redeem Now', callback: redeem }],
    'Redeem Later',
  );
}

onAccountSwitch('Contests', () => counted.clear());
Trigger.on(['App.launch', 'App.resume'], 'Contests.isWinner', () => {
  Contests.isWinner();
});
