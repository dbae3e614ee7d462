import { createHash, randomUUID } from 'node:crypto';
import { SampleMember } from '../src/devtools/samples/sampleData';
import type { MemberRecord, PersonalData } from '../src/lib/records/memberRecords';
import { type ServerEvent, serverEvents } from '../src/messaging/serverEvents';
import { newMember } from './newMember';
import type { Realtime } from './realtime';
import { HOUR, MINUTE, moveTimes, pacificTime } from './time';

/** The member record, with the fields that always exist on the servers. */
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
  /** The valid bearer tokens of the device, the newest last. There are none until it has signed in. */
  tokens: string[];
  record: KnownRecord;
  personal: PersonalData;
  /**
   * How far the clock of the member's phone is ahead of ours, in milliseconds. Services can ignore this, as
   * the times in requests and responses are converted.
   */
  ahead: number;
  /** The time zone of the phone, once it is known. */
  timeZone?: string;
  /** The maintenance message that the main API sends to this member. It is empty while the API is up. */
  maintenance: string;
  /** The points history, newest first. */
  history: PointsEntry[];
  /** The data of each service about the member. See `perMember`. */
  slices: Map<unknown, object>;
}

/** The IDs by which a request can identify the member. */
export interface Identity {
  token?: string;
  playerId?: string;
  guid?: string;
  deviceId?: string;
  advertisingId?: string;
}

/** The members and all their data. They are deleted when the servers stop. */
export class World {
  readonly members: Member[] = [];
  readonly developers = new Set<Member>();

  constructor(
    readonly realtime: Realtime,
    /** In debug builds, all members are developers. */
    private readonly debug = false,
    /** The staging servers have their own members and tokens. */
    private readonly staging = false,
  ) {
    // The sample data of the app belong to this member.
    const { id, guid, player_id } = SampleMember;
    const sample = this.signIn('settled-sample');
    Object.assign(sample.record, { id, guid, player_id, member_id: id });
  }

  isDeveloper(member: Member): boolean {
    return this.debug || this.developers.has(member);
  }

  /** Signs a device in, and creates a new token each time. */
  signIn(deviceId: string): Member {
    const member = this.memberOn(deviceId);
    this.giveToken(member);
    return member;
  }

  /** Returns a new token. The older ones stay valid. */
  giveToken(member: Member): string {
    const token = this.newToken();
    member.tokens.push(token);
    return token;
  }

  newToken = () => `${this.staging ? 'staging-' : ''}${randomUUID()}`;
  /** Whether this server may have created the token. */
  gives = (token: string) => token.startsWith('staging-') === this.staging;

  /** Returns the member of a device. An unknown device gets a new member. */
  memberOn(deviceId: string): Member {
    return this.find({ deviceId }) ?? this.add(deviceId);
  }

  find({ token, playerId, guid, deviceId, advertisingId }: Identity): Member | undefined {
    const latest = (matches: (member: Member) => boolean) => this.members.findLast(matches);
    return (
      (token && latest((member) => member.tokens.includes(token))) ||
      (playerId && latest(({ record }) => String(record.player_id) === playerId)) ||
      (guid && latest(({ record }) => record.guid === guid)) ||
      (deviceId && latest((member) => member.deviceId === deviceId)) ||
      (advertisingId && latest((member) => member.advertisingId === advertisingId)) ||
      undefined
    );
  }

  /** Adds points, or subtracts them if they are negative, and sends the new balance to the app. */
  credit(member: Member, points: number, notes: string, type = 'bonus') {
    const { record } = member;
    const entry = { date: new Date().toISOString(), points, notes, type };
    record.points += points;
    // Experience points are the sum of all points that were ever earned.
    if (isEarned(entry)) record.xp = (record.xp ?? 0) + points;
    member.history.unshift(entry);
    const balance = { balance: record.points, daily_points: pointsOfToday(member) };
    this.sendEvent(member, 'reward', balance);
    return balance;
  }

  setFlag({ record }: Member, name: string, value: unknown): void {
    const others = (record.feature_flags ?? []).filter((flag) => flag.name !== name);
    record.feature_flags = [...others, { name, value }];
  }

  /** Moves a device with its tokens from one member to another. */
  moveDevice(from: Member, to: Member): void {
    const { deviceId, advertisingId, tokens, ahead, timeZone } = from;
    Object.assign(to, { deviceId, advertisingId, tokens, ahead, timeZone });
    Object.assign(from, { deviceId: '', advertisingId: '', tokens: [] });
  }

  /** Sends an event to the member's app, on all channels that the event uses. */
  sendEvent(member: Member, event: ServerEvent, data: object): void {
    const sent = structuredClone(data);
    moveTimes(sent, member.ahead, pacificTime);
    const names = channelsOf(member);
    for (const channel of serverEvents[event]) {
      if (names[channel]) this.realtime.send(names[channel], event, sent);
    }
  }

  /**
   * Lets time pass for one member. The phone's clock is set ahead, and all earlier times of the member are moved
   * back on our clock.
   */
  passTime(member: Member, milliseconds: number): void {
    this.age(member, milliseconds);
    this.setPhone(member);
  }

  /** Most requests contain the phone's time. If it is later than expected, time has passed on the phone. */
  followPhone(member: Member, phoneTime: number): void {
    // Time passes in whole minutes. A difference of seconds means that the phone's clock is wrong.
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
      tokens: [],
      ahead: 0,
      maintenance: '',
      slices: new Map(),
    };
    this.members.push(member);
    return member;
  }
}

/** The names of the realtime channels of a member. */
export const channelsOf = ({ record, advertisingId }: Member) => ({
  member: record.guid,
  player: `player-${record.player_id}`,
  device: advertisingId,
});

/** Derives the IDs from the device, so that an open app keeps its member when the servers restart. */
function idsFor(deviceId: string) {
  const digest = createHash('sha256').update(deviceId).digest('hex');
  return {
    id: 1_000_000_000 + Number.parseInt(digest.slice(-7), 16),
    guid: digest.replace(/^(.{8})(.{4})(.{3})(.{3})(.{12}).*/, '$1-$2-4$3-8$4-$5'),
  };
}

/**
 * Creates a record for each member in which a service can store its data:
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

/** Converts a time of our clock to the day "YYYY-MM-DD" on the member's phone. */
export function dayOf({ ahead, timeZone }: Member, time: string | number = Date.now()): string {
  return calendarOf(timeZone).format(new Date(time).getTime() + ahead);
}

const calendars = new Map<string | undefined, Intl.DateTimeFormat>();

/** Formatters are cached, because creating one is slow. */
function calendarOf(timeZone?: string): Intl.DateTimeFormat {
  const known = calendars.get(timeZone);
  if (known) return known;
  const options = { timeZone, year: 'numeric', month: '2-digit', day: '2-digit' } as const;
  const calendar = new Intl.DateTimeFormat('en-CA', options);
  calendars.set(timeZone, calendar);
  return calendar;
}

/** The current hour on the member's phone, counted from 1970. */
export const hourOf = ({ ahead }: Member) => Math.floor((Date.now() + ahead) / HOUR);

export const isToday = (member: Member, time: string) => dayOf(member, time) === dayOf(member);

/** Spent points and refunds don't count as earned. */
export const isEarned = ({ points, type }: PointsEntry) => points > 0 && type !== 'refund';

/** The points that the member earned on each day. */
export function pointsByDay(member: Member): Record<string, number> {
  const days: Record<string, number> = {};
  for (const { date, points } of member.history.filter(isEarned)) {
    const day = dayOf(member, date);
    days[day] = (days[day] ?? 0) + points;
  }
  return days;
}

export const pointsOfToday = (member: Member) => pointsByDay(member)[dayOf(member)] ?? 0;
