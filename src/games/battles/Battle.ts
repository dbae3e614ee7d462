import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/records/OfferModel';
import { readEach } from '../../lib/report';
import { pathSegment } from '../../lib/server/pathSegment';
import { listIn, listOf, recordWith, type ServerResponse } from '../../lib/server/response';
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
  /** The place of the first entry. */
  start_at?: number;
  entries?: SentEntry[] | null;
}

/** How many the server lists at the top of a leaderboard. */
const topLength = 10;

/** Battles are fought in apps of the offer network, which counts the turns and pays the points. */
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
    const list = listOf(await remote().get<SentBattle[]>('/v1/battle/battles'));
    return list && readEach(list, (sent) => battleFrom(sent) ?? []).flat();
  },

  /** Which battles there are, and when. */
  async series(): Promise<SeriesRecord[] | undefined> {
    return readKnown(await remote().get<SentSeries[]>('/v1/battle/series'), seriesFrom);
  },

  /** Leads to the app in which a battle is fought. */
  async offer(battle: BattleRecord): Promise<Offer | undefined> {
    return recordWith(await remote().get<Offer>(pathOf(battle, 'offer')), 'id');
  },

  /** The best players of a battle. A member who is not among them comes last. */
  async leaderboard_combined(battle: BattleRecord): Promise<EntryRecord[] | undefined> {
    const top = ranked(await remote().get(pathOf(battle, 'leaderboard')));
    if (!top || top.some(isMine)) return top;
    const around = ranked(await remote().get(pathOf(battle, 'player_leaderboard')));
    const mine = around?.find(isMine);
    if (!mine) return top;
    return [...(top.length < topLength ? top : top.slice(0, -1)), mine];
  },

  /** The member's part in a battle. */
  async player_battle({ id }: BattleRecord): Promise<EntryRecord | undefined> {
    const { body, failed } = await remote().get<SentEntry & { error?: unknown }>(
      '/v1/battle/entries/player_battle.json',
      { battle_id: id },
    );
    return failed || body?.error ? undefined : entryFrom(body ?? {});
  },

  /** The member's part in recent battles. */
  player: () => entriesOf('player'),

  /** Who has won today, hour by hour. */
  winners: () => entriesOf('winners'),
};

const remote = () => Lib.Orbexa.Network.remote;

const pathOf = ({ id }: BattleRecord, what: string) =>
  `/v1/battle/battles/${pathSegment(id)}/${what}.json`;

async function entriesOf(list: 'player' | 'winners'): Promise<EntryRecord[] | undefined> {
  const path = `/v1/battle/entries/${list}.json`;
  return readKnown(await remote().get<SentEntry[]>(path), entryFrom);
}

/** What has no id can't be told apart from others. */
function readKnown<Sent extends { id?: unknown }, Result>(
  response: ServerResponse<Sent[]>,
  read: (sent: Sent) => Result,
): Result[] | undefined {
  const known = listOf(response)?.filter(({ id }) => id);
  return known && readEach(known, read);
}

function ranked(response: ServerResponse<SentLeaderboard>): EntryRecord[] | undefined {
  const first = response.body?.start_at ?? 1;
  return listIn(response, 'entries')?.map((entry, index) => ({
    ...entryFrom(entry),
    position: first + index,
  }));
}
