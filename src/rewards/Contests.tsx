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
  recordOf,
  recordWith,
  type ServerResponse,
} from '../lib/server/response';
import { sendOnce } from '../lib/server/sendOnce';
import { Trigger } from '../lib/Trigger';
import { PrizeModal } from './points/PrizeModal';

type ContestKind = 'hourly' | 'daily' | 'custom' | 'specials';

/** A drawing that runs for a limited time. */
export interface ContestOccurrence {
  id?: number;
  name?: string;
  body?: string;
  assets_folder?: string;
  /** "by_pay" costs points. All other types count events. */
  entry_type?: string;
  entry_points?: number | null;
  entry_count?: number;
  max_entries_per_player?: number | null;
  entry_event_name?: string | null;
  entry_event_count?: number | null;
  event_count?: number;
  /** The screen on which the events happen. */
  entry_event_target?: string | null;
  call_to_action?: string;
  end_at?: string;
  previous_winner?: { name?: string; avatar?: string } | null;
  /** "points_awarded" for points. All other prizes are shipped. */
  prize_type?: string;
  points?: number;
  /** The screen on which members can spend the points that they won. */
  prize_target?: string | null;
}

interface Winnings {
  /** "yes" if the member has won. */
  status?: string;
  occurrences?: ContestOccurrence[];
}

declare module '../lib/Trigger' {
  interface Events {
    /** The member has paid for an entry to a drawing. */
    'Points.used': undefined;
  }
}

const entered = 'You have been entered to win!';
const beginWinCheck = newestResponses();
/** The member's entries, by the id of the drawing, as far as this run of the app knows. */
const entryCounts = new Map<ContestOccurrence['id'], number>();
let isEntering = false;

/** Drawings, which members enter with points or by activities such as surveys. */
export const Contests = {
  /** The drawings of a kind that run now, or undefined if they did not load. */
  async getContest(kind: ContestKind): Promise<ContestOccurrence[] | undefined> {
    const response = await Lib.Remote.get(`/contests/get_${kind}`);
    const { body, failed } = response;
    // There is only one hourly drawing at a time. It comes as a single record, which is empty if none runs.
    const single = recordWith(response, 'id');
    if (single) return [single];
    return !failed && !Object.keys(body ?? {}).length ? [] : listOf<ContestOccurrence>(response);
  },

  /** Address of the picture, or "" if there is none. */
  getContestPrizeImageUrl({ assets_folder }: ContestOccurrence = {}): string {
    if (!assets_folder) return '';
    return `${assets_folder.replace(/\/$/, '')}/${Lib.Build.get('PROGRAM_ID')}.jpg`;
  },

  /** Buys an entry and confirms it to the member. Returns whether the server accepted it. */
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

  /** Shows the prizes that the member has won but not confirmed yet. */
  async isWinner(): Promise<void> {
    const isNewest = beginWinCheck();
    const won = await loadWon();
    // The card would close an ad that covers the screen. The next return to the app checks again.
    if (!won || Lib.Router.overTaken || !isNewest()) return;
    for (const contest of won) {
      // One at a time, and never over a card in which the member may be typing.
      if (Lib.Modals.visible()) return;
      Lib.Modals.component(
        <PrizeModal
          title={`You won ${contest.name || 'a prize'}!`}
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

/** The drawings that the member has won and not confirmed yet, or undefined if they did not load. */
async function loadWon(): Promise<ContestOccurrence[] | undefined> {
  const response = await Lib.Remote.get<Winnings>('/contests/is_winner');
  const winnings = recordOf(response);
  return winnings?.status === 'yes' ? listIn(response, 'occurrences') : winnings && [];
}

async function enter(contest: ContestOccurrence) {
  const { Member, Remote, Reward } = Lib;
  const { id, entry_points } = contest;
  const { points } = Member.current;
  const isSameAccount = rememberAccount();
  const before = entriesOf(contest);
  const response = await sendOnce<{ message?: string; entry_count?: number }>(
    `contest ${id}`,
    () => Remote.get('/contests/create_entry', { contest_occurrence_id: id }),
    async () => {
      const now = await find(contest);
      const entry_count = toPoints(now?.entry_count);
      return now && (entry_count > before ? { message: entered, entry_count } : null);
    },
  );
  if (!isSameAccount()) return { isIn: false };
  if (!response) return { isIn: false, reason: 'We could not find out whether you are in.' };
  const { message, entry_count = before + 1 } = response.body ?? {};
  const isIn = !response.failed && message === entered;
  if (isIn) entryCounts.set(id, entry_count);
  // The new balance may have come over the realtime connection before the response.
  if (isIn && Member.current.points === points) Reward.rm_points(toPoints(entry_points));
  Member.load();
  return { isIn, reason: reasonIn(response) };
}

/** The member's entries so far. The drawing on screen may not include the last one yet. */
const entriesOf = ({ id, entry_count }: ContestOccurrence) =>
  Math.max(toPoints(entry_count), entryCounts.get(id) ?? 0);

/** The drawing as the server has it now, or undefined if no list has it. */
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
    Modals.alert(`We will be shipping ${contest.name || 'your prize'}${place}`, 'Congrats!');
  }
  Member.load();
}

/** Returns why the server refused. The reason may be in `message`, which also reports success. */
const reasonIn = (response: ServerResponse<{ message?: string }>) =>
  outcomeOf(response).reason || textOf(response.body?.message);

function offerToRedeem({ name = 'prize', points, prize_target }: ContestOccurrence) {
  const redeem = () => Lib.Router.follow(prize_target || 'prizes');
  Lib.Modals.fork(
    'Congrats!',
    `You just got ${formatNumber(toPoints(points))} points\nto go redeem your\n${name}\nRedeem Now?`,
    [{ title: 'Redeem Now', callback: redeem }],
    'Redeem Later',
  );
}

onAccountSwitch('Contests', () => entryCounts.clear());
Trigger.on(['App.launch', 'App.resume'], 'Contests.isWinner', () => {
  Contests.isWinner();
});
