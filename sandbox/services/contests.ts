/*
 * Holds the running and the won drawings of each member. Routes and event counting reach the
 * running ones through hourlyOf and specialsOf, which first replace drawings that have ended, so
 * no timer is needed. Entries are bought with points or earned by events, and both ways stop at
 * the drawing's limit. Nothing is drawn by chance: a drawing is won through the control, waits in
 * the won list, and leaves it when the win is confirmed.
 */
import { SAMPLE_PICTURES, SampleHourlyPrize } from '../../src/devtools/samples/sampleData';
import { refuse } from '../request';
import type { Routes } from '../routes';
import { DAY, HOUR, isPast } from '../time';
import { hourOf, type Member, perMember, type World } from '../world';

/**
 * A drawing together with one member's counters. event_count is the progress towards the next
 * entry, entry_count the entries so far, and a null max_entries_per_player means no limit. The
 * index signature admits further fields such as call_to_action and previous_winner.
 */
interface Contest {
  id: number;
  name: string;
  body: string;
  assets_folder: string;
  start_at: string;
  end_at: string;
  entry_type: string;
  entry_points: number | null;
  entry_event_name: string | null;
  entry_event_count: number | null;
  entry_event_target: string | null;
  max_entries_per_player: number | null;
  event_count: number;
  entry_count: number;
  prize_type: string;
  points: number;
  [detail: string]: unknown;
}

/**
 * The callback uses constants that are declared further down, so it must not run before the module
 * has loaded.
 */
const contestsOf = perMember((member) => ({
  hourly: hourlyPrize(member),
  specials: newSpecials(),
  won: [] as Contest[],
}));

/** Drawings, which members enter with points or by activities such as surveys. */
export function register(routes: Routes, world: World): void {
  const contests = routes.under('/contests');

  contests.get('/get_hourly', ({ member }) => hourlyOf(member));
  contests.get('/get_specials', ({ member }) => specialsOf(member));
  // No drawing of these kinds is running.
  contests.get('/get_daily', () => ({}));
  contests.get('/get_custom', () => ({}));

  contests.get('/create_entry', ({ member, params }) => {
    const id = params.number('contest_occurrence_id');
    const contest = specialsOf(member).find((special) => special.id === id);
    const price = contest?.entry_points;
    // A price of null or 0 is refused, so drawings that are entered by events cannot be joined for
    // free. All checks come before the first change, so a refused entry costs nothing.
    if (!contest || !price) return { message: 'This contest takes no paid entries.' };
    if (isFull(contest)) return { message: 'You have all the entries you can get.' };
    if (price > member.record.points) return { message: "You don't have enough points." };
    contest.entry_count += 1;
    world.credit(member, -price, `Entry: ${contest.name}`, 'contest');
    return { message: 'You have been entered to win!' };
  });

  contests.get('/is_winner', ({ member }) => {
    const { won } = contestsOf(member);
    return { status: won.length ? 'yes' : 'no', occurrences: won };
  });

  contests.get('/confirm_winner', ({ member, params }) => {
    const { won } = contestsOf(member);
    const id = params.number('contest_occurrence_id');
    const index = won.findIndex((contest) => contest.id === id);
    // Taking the contest out of the list makes a second confirmation end in 404 instead of paying
    // twice. The check of the index matters, since splice(-1, 1) would remove the last win.
    const [contest] = index < 0 ? [] : won.splice(index, 1);
    if (!contest) refuse(404, 'You did not win this contest.');
    if (contest.prize_type === 'points_awarded') {
      world.credit(member, contest.points, `Won: ${contest.name}`, 'contest');
    }
    return { message: 'success' };
  });

  routes.control({
    name: 'win-contest',
    section: 'Points and rewards',
    title: 'Win a drawing',
    fields: { prize: ['points', 'something that is shipped'] },
    run(member, values) {
      const [jersey] = specialsOf(member);
      const isPoints = values.text('prize', 'points') === 'points';
      const prize = isPoints || !jersey ? hourlyOf(member) : jersey;
      // This is the running drawing itself and not a copy, so later entries also show in the won
      // one.
      contestsOf(member).won.push(prize);
      return prize;
    },
  });
}

/** Counts an event for the drawings that members enter with such events. */
export function countContestEvent(member: Member, name: string): void {
  // One event can count for several drawings. The party box needs three surveys: the count goes 1,
  // 2, and at 3 it returns to 0 and adds an entry. A missing number of events is taken as 1, and a
  // full drawing no longer collects progress.
  for (const contest of [hourlyOf(member), ...specialsOf(member)]) {
    if (contest.entry_event_name !== name || isFull(contest)) continue;
    contest.event_count += 1;
    if (contest.event_count < (contest.entry_event_count ?? 1)) continue;
    contest.event_count = 0;
    contest.entry_count += 1;
  }
}

/**
 * With a limit of 10, the tenth entry is still accepted, and from then on the drawing is full.
 */
const isFull = ({ entry_count, max_entries_per_player }: Contest) =>
  max_entries_per_player !== null && entry_count >= max_entries_per_player;

/** Returns the hourly drawing. A new one begins at each full hour on the member's phone. */
function hourlyOf(member: Member): Contest {
  const contests = contestsOf(member);
  // The former drawing is passed on because the next one depends on its kind. If several hours
  // went by without a request, only one new drawing is made.
  if (isOver(contests.hourly)) contests.hourly = hourlyPrize(member, contests.hourly);
  return contests.hourly;
}

/** Returns the special drawings. All of them end together, and new ones begin. */
function specialsOf(member: Member): Contest[] {
  const contests = contestsOf(member);
  // The replacements have the same ids as before, but their counters start afresh.
  if (contests.specials.some(isOver)) contests.specials = newSpecials();
  return contests.specials;
}

const isOver = ({ end_at }: Contest) => isPast(end_at);

/** Creates an hourly drawing. Members enter it with surveys and fist bumps in turn. */
function hourlyPrize(member: Member, former?: Contest): Contest {
  const hour = hourOf(member);
  // The hour is counted on the phone's clock, and subtracting member.ahead turns it into server
  // time. For a phone that is 25 minutes ahead, the drawing of 11:00 starts at 10:35 here.
  const start = hour * HOUR - member.ahead;
  const winners = ['Robin T.', 'Sam K.', 'Alex P.', 'Jordan M.', 'Casey W.'];
  return {
    ...SampleHourlyPrize,
    ...(former?.entry_event_name !== bySurvey.entry_event_name && bySurvey),
    id: hour,
    start_at: new Date(start).toISOString(),
    end_at: new Date(start + HOUR - 1).toISOString(),
    previous_winner: {
      ...SampleHourlyPrize.previous_winner,
      name: winners[hour % winners.length],
    },
  };
}

const bySurvey = {
  call_to_action: 'Take A Survey',
  body: 'Enter as often as you like!',
  entry_event_name: 'survey_complete',
  entry_event_count: 1,
  entry_event_target: 'om_surveys/home',
};

/**
 * Builds new objects on each call, because the counters in them are changed in place and must not
 * be shared between members.
 */
const newSpecials = () => [gearDrawing(), surveyDrawing()];

/**
 * The event name is null, which equals no reported name, so a special drawing ignores events
 * unless its own fields say otherwise.
 */
const special = () => ({
  ...SampleHourlyPrize,
  entry_event_name: null,
  entry_event_count: null,
  entry_event_target: null,
  prize_type: 'gear',
  start_at: new Date(Date.now() - 2 * DAY).toISOString(),
  end_at: new Date(Date.now() + 5 * DAY).toISOString(),
});

const gearDrawing = (): Contest => ({
  ...special(),
  id: 9101,
  name: 'Signed Jersey',
  body: 'Win a jersey signed by the whole team. Enter as often as you like, up to ten times.',
  assets_folder: `${SAMPLE_PICTURES}/contests/signed-jersey`,
  call_to_action: 'Enter Now',
  entry_type: 'by_pay',
  entry_points: 500,
  max_entries_per_player: 10,
  points: 0,
});

/**
 * The order of the spreads matters: bySurvey has to follow special(), which sets the event fields
 * to null, and the 3 has to follow bySurvey, which asks for a single survey.
 */
const surveyDrawing = (): Contest => ({
  ...special(),
  ...bySurvey,
  id: 9102,
  name: 'Game Day Party Box',
  body: 'Everything for ten friends and one game. Finish three surveys for an entry.',
  assets_folder: `${SAMPLE_PICTURES}/contests/party-box`,
  entry_type: 'by_event',
  entry_event_count: 3,
  points: 0,
});
