import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/records/OfferModel';
import { readEach } from '../../lib/report';
import { pathSegment } from '../../lib/server/pathSegment';
import {
  isAccepted,
  listIn,
  listOf,
  recordWith,
  type ServerResponse,
} from '../../lib/server/response';
import {
  type BattleRecord,
  battleFrom,
  type EntryRecord,
  entryFrom,
  isMine,
  type SentBattle,
  type SentEntry,
  type SentSeries,
  type SeriesRecord,
  seriesFrom,
} from './records';

interface SentLeaderboard {
  /** The rank of the first entry. */
  start_at?: number;
  entries?: SentEntry[] | null;
}

/** The length of a leaderboard, as the server sends it. */
const topLength = 10;

/** Battles take place in apps of the offer network, which counts the turns and pays the points. */
export const Battle = {
  /** Whether battles are offered to this member. */
  enabled(): boolean {
    const { Feature, Member, Targeting } = Lib;
    if (Member.isDeveloper()) return true;
    const isReleased = Feature.since('3.27.0') && !Feature.iosPrerelease();
    return isReleased && Targeting.targeted_by('App Battle');
  },

  /** The battles of this hour. */
  async all(): Promise<BattleRecord[] | undefined> {
    const response = await remote().get<SentBattle[]>('/v1/battle/battles');
    const read = (sent: SentBattle) => battleFrom({ ...sent, live: true }, response.date) ?? [];
    const list = listOf(response);
    return list && readEach(list, read).flat();
  },

  /** All battle series, with the days and hours of their battles. */
  async series(): Promise<SeriesRecord[] | undefined> {
    return readKnown(await remote().get<SentSeries[]>('/v1/battle/series'), seriesFrom);
  },

  /** The offer through which a member installs the app of a battle. */
  async offer(battle: BattleRecord): Promise<Offer | undefined> {
    return recordWith(await remote().get<Offer>(pathOf(battle, 'offer')), 'id');
  },

  /** The top entries of a battle. If the member's own entry is not among them, it comes last. */
  async leaderboard_combined(battle: BattleRecord): Promise<EntryRecord[] | undefined> {
    const top = ranked(await remote().get(pathOf(battle, 'leaderboard')));
    if (!top || top.some(isMine)) return top;
    const around = ranked(await remote().get(pathOf(battle, 'player_leaderboard')));
    const mine = around?.find(isMine);
    if (!mine) return top;
    return [...(top.length < topLength ? top : top.slice(0, -1)), mine];
  },

  /** The member's entry in a battle. It has no `id` if the member hasn't joined. */
  async player_battle({ id }: BattleRecord): Promise<EntryRecord | undefined> {
    const path = '/v1/battle/entries/player_battle.json';
    const response = await remote().get<SentEntry>(path, { battle_id: id });
    return isAccepted(response) ? entryFrom(response.body ?? {}) : undefined;
  },

  /** The member's entries in recent battles. */
  player: () => entriesOf('player'),

  /** The winning entries of today, by the hour. */
  winners: () => entriesOf('winners'),
};

const remote = () => Lib.Orbexa.Network.remote;

const pathOf = ({ id }: BattleRecord, what: string) =>
  `/v1/battle/battles/${pathSegment(id)}/${what}.json`;

async function entriesOf(list: 'player' | 'winners'): Promise<EntryRecord[] | undefined> {
  const path = `/v1/battle/entries/${list}.json`;
  return readKnown(await remote().get<SentEntry[]>(path), entryFrom);
}

/** Leaves out records without an ID, which lists need to tell them apart. */
function readKnown<Sent extends { id?: unknown }, Result>(
  response: ServerResponse<Sent[]>,
  read: (sent: Sent, sentAt?: string) => Result,
): Result[] | undefined {
  const known = listOf(response)?.filter(({ id }) => id);
  return known && readEach(known, (sent) => read(sent, response.date));
}

function ranked(response: ServerResponse<SentLeaderboard>): EntryRecord[] | undefined {
  const first = response.body?.start_at ?? 1;
  return listIn(response, 'entries')?.map((entry, index) => ({
    ...entryFrom(entry),
    position: first + index,
  }));
}
