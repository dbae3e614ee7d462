/*
 * Runs hourly score battles between members and made-up rivals. Battles aren't stored: battleOf
 * computes them from a series and an hour, and findBattle rebuilds them from their id, so only
 * entries and settled ids are kept for a member. A turn goes through playTurn, which finds the
 * battle of the hour, opens an entry if needed, adds the score and pays for levels. Jackpots wait
 * until the member lists battles or their own entries, when settle ranks the ended ones.
 */
import { SAMPLE_PICTURES } from '../../src/devtools/samples/sampleData';
import { battleOffers } from '../catalog/offers';
import { nextId } from '../nextId';
import { refuse } from '../request';
import type { Call, Routes } from '../routes';
import { HOUR } from '../time';
import { hourOf, type Member, perMember, type World } from '../world';
import { caller } from './caller';
import { countBattle } from './challenges';

interface Entry {
  id: number;
  battle_battle_id: number;
  player_id: number;
  total_score: number;
  turns: { score: number }[];
  /**
   * Turns bought on top of the free ones, whether played yet or not.
   */
  paid_turns: number;
  /**
   * The price of the next purchase, which doubles each time: 500, then 1000, then 2000.
   */
  more_turns_cost: number;
  level_points: number;
}

const PACIFIC = 'America/Los_Angeles';
/**
 * Series ids count up from here in the order of battleOffers, so subtracting it from an id gives
 * the index of the offer.
 */
const FIRST_SERIES = 301;
const MORE_TURNS = 10;
/**
 * Labels by hour of the day: 0 gives "12am", 12 gives "12pm" and 13 gives "1pm". Series list their
 * hours as these labels, and battlesAt matches on them.
 */
const LABELS = Array.from(
  { length: 24 },
  (_, hour) => `${hour % 12 || 12}${hour < 12 ? 'am' : 'pm'}`,
);
const RIVALS = [
  ...['Maya R.', 'Theo K.', 'Ines P.', 'Omar D.', 'Greta L.', 'Sam W.'],
  ...['Priya N.', 'Luca F.', 'Hana S.', 'Joel B.', 'Zoe M.', 'Eli T.'],
];

/** Two games have a battle every hour, the others every third hour. */
const series = battleOffers.map(({ app, display_title, display_description }, index) => ({
  id: FIRST_SERIES + index,
  title: `${display_title} Showdown`,
  description: `${display_description} The best score of the hour wins the jackpot.`,
  android_app: {
    icon: app.icon,
    screenshots: app.screenshots,
    android_package_name: app.android_package_name,
  },
  ios_app: { icon: app.icon, screenshots: app.screenshots, itunes_id: app.itunes_id },
  days: ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'],
  hours: LABELS.filter((_, hour) => index < 2 || hour % 3 === index % 3),
  free_turns: 5,
  max_turns: 30,
  turn_points: 50,
  levels: [
    { score: 500, points: 50 },
    { score: 1500, points: 150 },
    { score: 3000, points: 300 },
  ],
  level_point_cap: 500,
}));

type Series = (typeof series)[number];
type Battle = ReturnType<typeof battleOf>;

const playedBy = perMember(() => ({
  entries: [] as Entry[],
  /** IDs of the entries whose battles have ended and paid their jackpots. */
  settled: [] as number[],
}));

export function register(routes: Routes, world: World): void {
  const battles = routes.under('/orbexa/api/v1/battle');

  battles.get('/series', () => series);
  battles.get('/battles', (call) => {
    const member = caller(call);
    // Settling comes first, so that a jackpot from an ended battle is paid by the time the new
    // battles are shown.
    settle(world, member);
    return battlesAt(member, hourOf(member));
  });

  battles.get('/battles/:id/leaderboard.json', (call) => {
    const battle = requireBattle(call);
    const top = ranking(world, battle).slice(0, 10);
    return { start_at: 1, entries: top };
  });
  battles.get('/battles/:id/player_leaderboard.json', (call) => {
    const { player_id } = caller(call).record;
    const all = ranking(world, requireBattle(call));
    const index = all.findIndex((entry) => entry.player_id === player_id);
    // Shows up to five entries with two above the member where possible: index 6 gives entries 4
    // to 8 and a start_at of 5. A member without an entry has index -1 and gets an empty list.
    const start = Math.max(0, index - 2);
    return { start_at: start + 1, entries: index < 0 ? [] : all.slice(start, start + 5) };
  });
  battles.get('/battles/:id/offer.json', (call) => {
    const { battle_series_id } = requireBattle(call);
    return battleOffers[battle_series_id - FIRST_SERIES] ?? null;
  });

  battles.get('/entries/player_battle.json', (call) => {
    const member = caller(call);
    const battle = call.params.number('battle_id');
    const entry = playedBy(member).entries.find((entry) => entry.battle_battle_id === battle);
    return entry ? shownEntry(member, entry) : null;
  });
  battles.get('/entries/player.json', (call) => {
    const member = caller(call);
    settle(world, member);
    // `map` makes a new array, so reversing it to show the newest first leaves the stored order
    // alone.
    return playedBy(member)
      .entries.map((entry) => shownEntry(member, entry))
      .reverse();
  });
  battles.get('/entries/winners.json', (call) => {
    const member = caller(call);
    return endedToday(member).map((battle) => ranking(world, battle)[0] ?? {});
  });

  battles.get('/entries/:id/purchase_turns.json', (call) => {
    const member = caller(call);
    const { entries } = playedBy(member);
    const entry = entries.find(({ id }) => id === Number(call.path.id));
    if (!entry) refuse(404, 'no such entry');
    const battle = findBattle(member, entry.battle_battle_id);
    // With 30 turns at most and 10 in a purchase, buying ends once more than 20 turns have been
    // played.
    if (!battle?.live || entry.turns.length > battle.series.max_turns - MORE_TURNS) {
      return { error: 'This battle has no more turns' };
    }
    // The price is read before it doubles below, as the member pays the old one.
    const cost = entry.more_turns_cost;
    // Points equal to the cost aren't enough; at least one must remain.
    if (member.record.points <= cost) return { error: 'Not enough points' };
    entry.paid_turns += MORE_TURNS;
    entry.more_turns_cost *= 2;
    world.credit(member, -cost, 'More battle turns', 'app_battle');
    return entry;
  });

  routes.control({
    name: 'battle-turn',
    section: 'Apps and games',
    title: 'Play a battle turn',
    fields: { game: battleOffers.map(({ display_title }) => display_title), score: '600' },
    run: (member, values) => playTurn(world, member, values.text('game'), values.number('score')),
  });
}

function playTurn(world: World, member: Member, game: string, score: number): Entry {
  // The game is matched by the start of the series title, which begins with the display title of
  // its offer.
  const battle = battlesAt(member, hourOf(member)).find(({ series }) =>
    series.title.startsWith(game),
  );
  if (!battle) refuse(404, `${game} has no battle at this hour`);
  const entry = entryIn(world, member, battle);
  const { free_turns, max_turns } = battle.series;
  // Five free turns and one purchase allow 15; max_turns caps the sum at 30.
  if (entry.turns.length >= Math.min(max_turns, free_turns + entry.paid_turns)) {
    refuse(409, 'no turns left');
  }
  // The total before the turn shows which levels this turn crosses. Going from 0 to 1600 pays 50
  // and 150 at once; going on to 3200 pays only the 300.
  const before = entry.total_score;
  entry.turns.push({ score });
  entry.total_score += score;
  for (const level of battle.series.levels) {
    if (before < level.score && entry.total_score >= level.score) {
      entry.level_points += level.points;
      world.credit(member, level.points, battle.series.title, 'app_battle');
    }
  }
  world.realtime.send(`battle-${battle.id}`, 'leaderboard_change', {});
  return entry;
}

/**
 * Returns the member's entry in the battle, or opens one. Only a new entry counts towards the
 * battle challenge, so further turns in the same battle don't count again.
 */
function entryIn(world: World, member: Member, battle: Battle): Entry {
  const { entries } = playedBy(member);
  const known = entries.find(({ battle_battle_id }) => battle_battle_id === battle.id);
  if (known) return known;
  const entry: Entry = {
    id: nextId(),
    battle_battle_id: battle.id,
    player_id: member.record.player_id,
    total_score: 0,
    turns: [],
    paid_turns: 0,
    more_turns_cost: MORE_TURNS * battle.series.turn_points,
    level_points: 0,
  };
  entries.push(entry);
  countBattle(world, member);
  return entry;
}

/** Pays the jackpots of battles that have ended since the member's last request. */
function settle(world: World, member: Member): void {
  const { entries, settled } = playedBy(member);
  for (const entry of entries) {
    const battle = findBattle(member, entry.battle_battle_id);
    // Each entry is settled once. A live battle is left for a later request, since its ranking can
    // still change.
    if (settled.includes(entry.id) || !battle || battle.live) continue;
    settled.push(entry.id);
    // The sort keeps the order of equal scores and members are listed before rivals, so a member
    // who ties with a rival wins.
    const [winner] = ranking(world, battle);
    if (winner?.player_id !== member.record.player_id) continue;
    world.credit(member, battle.reward_points, `${battle.series.title} jackpot`, 'app_battle');
  }
}

const battlesAt = (member: Member, hour: number): Battle[] =>
  series
    .filter(({ hours }) => hours.includes(LABELS[pacificHour(hour)] ?? ''))
    .map((series) => battleOf(member, series, hour));

/**
 * `hour` counts hours since the epoch, not hours of the day. Hour 480000 of series 301 has the id
 * 4800001. The jackpot grows with the series: 1000 for 301, 2000 for 302.
 */
function battleOf(member: Member, series: Series, hour: number) {
  return {
    // The ID of a battle consists of its hour and the last digit of its series.
    id: hour * 10 + (series.id % 10),
    battle_series_id: series.id,
    date: new Date(hour * HOUR).toLocaleDateString('en-CA', { timeZone: PACIFIC }),
    hour: pacificHour(hour),
    live: hour === hourOf(member),
    reward_points: 1000 * (series.id - FIRST_SERIES + 1),
    series,
  };
}

/** Wherever the member is, dates and hours of battles are in Pacific time. */
const pacificHour = (hour: number) =>
  Number(new Date(hour * HOUR).toLocaleTimeString('en-GB', { hour: '2-digit', timeZone: PACIFIC }));

/**
 * Dropping the last digit of the id gives back its hour: 4800001 leads to hour 480000, whose
 * battles are then searched for the exact id. An id that fits no battle of that hour finds
 * nothing.
 */
const findBattle = (member: Member, id: number) =>
  battlesAt(member, Math.floor(id / 10)).find((battle) => battle.id === id);

const requireBattle = (call: Call) =>
  findBattle(caller(call), Number(call.path.id)) ?? refuse(404, 'no such battle');

/**
 * Goes back from the last full hour to midnight in Pacific time: at 3 it covers the hours 2, 1 and
 * 0, and at midnight none.
 */
function endedToday(member: Member): Battle[] {
  const now = hourOf(member);
  return Array.from({ length: pacificHour(now) }, (_, ago) =>
    battlesAt(member, now - 1 - ago),
  ).flat();
}

/** All entries of a battle, the best first. A made-up rival always has the same score in it. */
function ranking(world: World, battle: Battle) {
  const members = world.members.flatMap((member) =>
    playedBy(member)
      .entries.filter(({ battle_battle_id }) => battle_battle_id === battle.id)
      .map((entry) => shownEntry(member, entry)),
  );
  // Rival scores derive from the battle id alone, so they stay the same between requests without
  // being stored. For battle 4800001 the first rival has 4800001 * 3 * 37 % 2500 = 111.
  const rivals = RIVALS.map((name, index) => ({
    id: battle.id * 100 + index,
    player_id: index + 1,
    total_score: (battle.id * (index + 3) * 37) % 2500,
    battle,
    player: { name, avatar: `${SAMPLE_PICTURES}/avatars/${index}.png` },
  }));
  return [...members, ...rivals].sort((one, other) => other.total_score - one.total_score);
}

/**
 * An entry stores only the id of its battle, so the battle is rebuilt here, with `live` judged by
 * the hour of the entry's owner.
 */
const shownEntry = (member: Member, entry: Entry) => ({
  ...entry,
  battle: findBattle(member, entry.battle_battle_id),
  player: { name: member.personal.first_name ?? '', avatar: member.record.avatar },
});
