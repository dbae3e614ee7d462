import { createHash, randomUUID } from 'node:crypto';
import { SampleMember } from '../src/devtools/samples/sampleData';
import type { MemberRecord, PersonalData } from '../src/lib/records/memberRecords';
import { type ServerEvent, serverEvents } from '../src/messaging/serverEvents';
import { newMember } from './newMember';
import type { Realtime } from './realtime';
import { HOUR, MINUTE, moveTimes, pacificTime } from './time';

/** The member record with what the servers always know of a member. */
export interface KnownRecord extends MemberRecord {
  id: number;
  guid: string;
  player_id: number;
  points: number;
}

export interface PointsEntry {
  date: string;
  points: number;
  notes: string;
  type: string;
}

export interface Member {
  deviceId: string;
  advertisingId: string;
  /** The bearer token of the app's requests; empty until the device has signed in. */
  token: string;
  record: KnownRecord;
  personal: PersonalData;
  /**
   * How far the clock of the member's phone is ahead of ours, in milliseconds. Services need not
   * mind: times are translated where requests come in and answers go out.
   */
  ahead: number;
  /** That of the phone; missing until it has told it. */
  timeZone?: string;
  /** What the main API tells this member while it is down for them; empty while it is up. */
  maintenance: string;
  /** Newest first. */
  history: PointsEntry[];
  /** What single services keep about the member; see `perMember`. */
  slices: Map<unknown, object>;
}

/** All that a request may say about who sends it. */
export interface Identity {
  token?: string;
  playerId?: string;
  guid?: string;
  deviceId?: string;
  advertisingId?: string;
}

/** Everyone and everything that the servers know. It begins anew with each start. */
export class World {
  readonly members: Member[] = [];
  readonly developers = new Set<Member>();

  constructor(
    readonly realtime: Realtime,
    /** Debug builds are for developers only. */
    private readonly debug = false,
    /** The servers for tests have members and tokens of their own. */
    private readonly staging = false,
  ) {
    // The app's own test records are about this member.
    const { id, guid, player_id } = SampleMember;
    const sample = this.signIn('settled-sample');
    Object.assign(sample.record, { id, guid, player_id, member_id: id });
  }

  isDeveloper(member: Member): boolean {
    return this.debug || this.developers.has(member);
  }

  /** Signs a device in: from then on its app has a token. */
  signIn(deviceId: string): Member {
    const member = this.memberOn(deviceId);
    member.token ||= this.newToken();
    return member;
  }

  newToken = () => `${this.staging ? 'staging-' : ''}${randomUUID()}`;
  /** Whether a token, known or not, is one of ours. */
  gives = (token: string) => token.startsWith('staging-') === this.staging;

  /** The member of this device; an unknown device becomes a new member. */
  memberOn(deviceId: string): Member {
    return this.find({ deviceId }) ?? this.add(deviceId);
  }

  find(who: Identity): Member | undefined {
    const by = (fits: (member: Member) => boolean) => this.members.findLast(fits);
    return (
      (who.token && by((member) => member.token === who.token)) ||
      (who.playerId && by((member) => String(member.record.player_id) === who.playerId)) ||
      (who.guid && by((member) => member.record.guid === who.guid)) ||
      (who.deviceId && by((member) => member.deviceId === who.deviceId)) ||
      (who.advertisingId && by((member) => member.advertisingId === who.advertisingId)) ||
      undefined
    );
  }

  /** Gives points, or takes them when negative, and tells the app the new balance. */
  credit(member: Member, points: number, notes: string, type = 'bonus') {
    const { record } = member;
    const entry = { date: new Date().toISOString(), points, notes, type };
    record.points += points;
    // Experience is all that was ever earned.
    if (isEarned(entry)) record.xp = (record.xp ?? 0) + points;
    member.history.unshift(entry);
    const figures = { balance: record.points, daily_points: pointsOfToday(member) };
    this.tell(member, 'reward', figures);
    return figures;
  }

  setFlag({ record }: Member, name: string, value: unknown): void {
    const others = (record.feature_flags ?? []).filter((flag) => flag.name !== name);
    record.feature_flags = [...others, { name, value }];
  }

  /** The device of one member becomes that of another, with the token that it already holds. */
  handOver(from: Member, to: Member): void {
    const { deviceId, advertisingId, token, ahead, timeZone } = from;
    Object.assign(to, { deviceId, advertisingId, token, ahead, timeZone });
    Object.assign(from, { deviceId: '', advertisingId: '', token: '' });
  }

  /** Tells the member's app of something, over each channel that it may hear of it. */
  tell(member: Member, event: ServerEvent, data: object): void {
    const seen = structuredClone(data);
    moveTimes(seen, member.ahead, pacificTime);
    const names = channelsOf(member);
    for (const channel of serverEvents[event]) {
      if (names[channel]) this.realtime.send(names[channel], event, seen);
    }
  }

  /**
   * Lets time pass for one member: the phone's clock goes ahead, and what happened so far lies
   * that much further back.
   */
  passTime(member: Member, milliseconds: number): void {
    this.age(member, milliseconds);
    this.setPhone(member);
  }

  /** A phone tells its time with most requests. When it went ahead, time has passed there. */
  followPhone(member: Member, phoneTime: number): void {
    // It passes by whole minutes there: the seconds are what the phone's clock is off.
    const passed = Math.round((phoneTime - Date.now() - member.ahead) / MINUTE) * MINUTE;
    if (passed > 0) this.age(member, passed);
    if (passed < 0) this.setPhone(member);
  }

  private age(member: Member, milliseconds: number): void {
    member.ahead += milliseconds;
    moveTimes(member.record, -milliseconds);
    moveTimes(member.history, -milliseconds);
    for (const slice of member.slices.values()) moveTimes(slice, -milliseconds);
  }

  private setPhone(member: Member): void {
    this.realtime.send(`phone-${member.deviceId}`, 'time', { ahead: member.ahead });
  }

  private add(deviceId: string): Member {
    const member: Member = {
      ...newMember(deviceId, idsFor(`${this.staging ? 'staging-' : ''}${deviceId}`)),
      deviceId,
      advertisingId: '',
      token: '',
      ahead: 0,
      maintenance: '',
      slices: new Map(),
    };
    this.members.push(member);
    return member;
  }
}

/** The names of the channels on which an app hears of its member. */
export const channelsOf = ({ record, advertisingId }: Member) => ({
  member: record.guid,
  player: `player-${record.player_id}`,
  device: advertisingId,
});

/** The same phone always gets the same ids, because an app may outlive a restart of its servers. */
function idsFor(deviceId: string) {
  const digest = createHash('sha256').update(deviceId).digest('hex');
  return {
    id: 1_000_000_000 + Number.parseInt(digest.slice(-7), 16),
    guid: digest.replace(/^(.{8})(.{4})(.{3})(.{3})(.{12}).*/, '$1-$2-4$3-8$4-$5'),
  };
}

/**
 * Gives a service a record of its own for each member, plain data, made when first asked for:
 * `const inbox = perMember(() => ({ messages: [] }))`, then `inbox(member).messages`.
 */
export function perMember<T extends object>(make: (member: Member) => T): (member: Member) => T {
  return (member) => {
    const known = member.slices.get(make) as T | undefined;
    if (known) return known;
    const made = make(member);
    member.slices.set(make, made);
    return made;
  };
}

/** The day "YYYY-MM-DD" of a time of ours, as the member's calendar has it. */
export function dayOf({ ahead, timeZone }: Member, time: string | number = Date.now()): string {
  return calendarOf(timeZone).format(new Date(time).getTime() + ahead);
}

const calendars = new Map<string | undefined, Intl.DateTimeFormat>();

/** Making one takes longer than all the rest of a request. */
function calendarOf(timeZone?: string): Intl.DateTimeFormat {
  const known = calendars.get(timeZone);
  if (known) return known;
  const options = { timeZone, year: 'numeric', month: '2-digit', day: '2-digit' } as const;
  const calendar = new Intl.DateTimeFormat('en-CA', options);
  calendars.set(timeZone, calendar);
  return calendar;
}

/** The hour on the member's phone, counted from the beginning of time. */
export const hourOf = ({ ahead }: Member) => Math.floor((Date.now() + ahead) / HOUR);

export const isToday = (member: Member, time: string) => dayOf(member, time) === dayOf(member);

/** What was spent was not earned, and neither was what came back for a cancelled order. */
export const isEarned = ({ points, type }: PointsEntry) => points > 0 && type !== 'refund';

/** What the member earned on each day. */
export function pointsByDay(member: Member): Record<string, number> {
  const days: Record<string, number> = {};
  for (const { date, points } of member.history.filter(isEarned)) {
    const day = dayOf(member, date);
    days[day] = (days[day] ?? 0) + points;
  }
  return days;
}

export const pointsOfToday = (member: Member) => pointsByDay(member)[dayOf(member)] ?? 0;
