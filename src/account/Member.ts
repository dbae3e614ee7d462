import { dispatch, loadMember, setMember } from '../lib/actions';
import { askLater, neverMind } from '../lib/askLater';
import { changes } from '../lib/changes';
import { settleBeforeLeaving } from '../lib/errands';
import { handles } from '../lib/handles';
import { isRecord } from '../lib/isRecord';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { newestAnswers } from '../lib/newestAnswers';
import type { MemberRecord, MemberSession, PersonalData } from '../lib/records';
import { rememberAccount } from '../lib/rememberAccount';
import { isDecided, recordWith } from '../lib/reply';
import { request } from '../lib/request';
import { Store } from '../lib/Store';
import { leaveServers, mainSide, needsStagingToken, type Side } from '../lib/servers';
import { TimeHelper } from '../lib/TimeHelper';
import { Trigger } from '../lib/Trigger';
import { Util } from '../lib/Util';
import { analytics } from '../platform/analytics';
import { secureStorage } from '../platform/secureStorage';
import { defaultFeatures } from './defaultFeatures';
import { isListed } from './developers';
import { emptyStore } from './emptyStore';
import { checkOutage, goDown } from './maintenance';
import { memberAccount } from './memberAccount';
import { memberProgress } from './memberProgress';
import { stripPII } from './personalData';

declare module '../lib/handles' {
  interface Handles {
    /** The route that "home" means for this member. */
    homeRoute?: string;
  }
}

declare module '../lib/Trigger' {
  interface Events {
    /** Another record of the member is current. Fires twice for each. */
    'Member.set': MemberRecord;
    /** Another account is current: the member signed in or out, or accounts were joined. */
    'Member.changed': MemberRecord;
    /** The record came fresh from the server. */
    'Member.loaded': undefined;
    'Member.signin': MemberRecord;
    'Member.signout': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    'account:member': MemberRecord;
  }
}

/** A member record as the server sends it, or what it sends in its place. */
export interface MemberReply extends MemberRecord, PersonalData {
  jwt?: string;
  error?: string;
  system_maintenance?: string;
}

/** What the install attribution tells about the member, with its keys in lower case. */
export type Attribution = Record<string, unknown>;

let ready = false;
/** From the press on: what is owed to the member comes first. */
let isLeaving = false;
let isSigningOut = false;
/** Whoever needs a new token meanwhile waits for the same. */
const renewals: { [Name in Side]?: Promise<boolean | undefined> } = {};
/** The last account that was signed in during this run. */
let account: MemberRecord['id'];
const beginLoad = newestAnswers();

/** The member who uses the app: their record, and every call about their account. */
export const Member = {
  ...memberAccount,
  ...memberProgress,

  /** Changed in place by forms and setup steps; `set` makes a new one current. */
  current: nobody(),
  /** True while an onboarding feed guides the member. */
  onboarding: false,
  attribution: undefined as Attribution | undefined,

  /** Shows the member of the last run at once, then asks the server for news. */
  init(): MemberRecord | null {
    const stored = Member.get();
    if (stored) Member.load();
    return stored;
  },

  get(): MemberRecord | null {
    const stored = Store.get('account:member', {});
    Member.set(stored);
    Member.new_session();
    return isMember(stored) ? stored : null;
  },

  /** Asks the server for the member's record; nothing when none arrives. */
  async load(): Promise<MemberRecord | null> {
    neverMind('Member.load');
    const isNews = beginLoad();
    const isSameAccount = rememberAccount();
    const answer = await Lib.Remote.get<MemberReply>('/api/v2/member/attributes.json');
    // The device may belong to another account, as after a restored backup.
    if (answer.failed && !isSameAccount()) return known();
    const isOutage = ![undefined, 401].includes(answer.status) && !isRecord(answer.reply);
    checkOutage(answer, isOutage);
    const { reply, failed } = answer;
    if (reply?.system_maintenance) goDown(reply.system_maintenance);
    if (failed || reply?.system_maintenance || !isMember(reply)) {
      loadLater();
      return null;
    }
    if (!isNews()) return known();
    reply.daily_points ||= 0;
    Member.set(reply);
    dispatch(loadMember({ ...reply }));
    Trigger.fire('Member.loaded');
    return reply;
  },

  /** Makes a record the current one and tells everybody. */
  set(record?: MemberReply | null) {
    if (!isMember(record)) return;
    record.features = (record.features ?? defaultFeatures()).filter(isRecord);
    record.feature_flags = record.feature_flags?.filter(isRecord);
    stripSecrets(record);
    const previous = Member.current.id;
    dispatch(setMember({ ...record }));
    Store.set('account:member', record);
    Member.current = record;
    const isReplaced = account !== undefined && account !== record.id;
    account = record.id;
    if (isReplaced) Trigger.fire('Member.replaced');
    Member.setHomeRoute(record);
    Lib.Targeting.load();
    Member.setDev();
    ready = true;
    Trigger.fire('Member.set', record);
    Lib.Lifecycle.onMemberRefreshed(record);
    if (record.id !== previous) Lib.Lifecycle.onMemberChanged(record);
    analytics.setUserId(String(record.player_id));
  },

  /** Adds what the server has just taken. What was asked for before must not undo it. */
  merge(fields: MemberRecord) {
    beginLoad()();
    Object.assign(Member.current, fields);
    // The next start may come before the whole record does.
    Store.set('account:member', Member.current);
    changes.tell();
  },

  /** Answers whether the member may go on: one who is disabled gets no further than this. */
  signin(record: MemberReply | null | undefined, goToOnboarding = false): boolean {
    if (!isMember(record)) return false;
    Member.set(record);
    dispatch(loadMember({ ...record }));
    if (Member.disabled()) return false;
    Lib.Lifecycle.onSignIn(record, goToOnboarding);
    return true;
  },

  /** Signs in the account of a device; a device that is not known yet gets a new one. */
  deviceSignin: limit(3000, 'first', signInDevice),
  /** Who has signed out must not come back with the device's own identifier. */
  deviceId: () => secureStorage.get('device_id') || Lib.Build.get('DEVICE_ID'),

  /** Has the device prove who this is. Answers whether it could; nothing when no server has decided. */
  async renewToken(side: Side): Promise<boolean | undefined> {
    if (isSigningOut) return undefined;
    renewals[side] ??= newToken(side).finally(() => {
      delete renewals[side];
    });
    return renewals[side];
  },

  /** Answers whether the server has agreed: until then, nothing of the member is forgotten. */
  async signout(): Promise<boolean> {
    // The new account is still on its way.
    if (Member.anonymous()) return false;
    // Each answer makes a new account.
    if (isLeaving) return false;
    isLeaving = true;
    await settleBeforeLeaving();
    isSigningOut = true;
    const { reply, failed } = await request<MemberReply>(
      'POST',
      Lib.Remote.endpoint('/login/signout.json'),
      { body: { member_id: Member.current.id, device_id: Lib.Build.get('DEVICE_ID') } },
    );
    isSigningOut = false;
    isLeaving = false;
    if (failed || !reply || reply.error) {
      Lib.Modals.alert('ERROR SIGNING OUT');
      return false;
    }
    Member.makeAnonymous();
    Lib.JWT.remove();
    Lib.Prize.reset();
    // The next account belongs to the servers of members.
    leaveServers();
    emptyStore();
    secureStorage.set('device_id', Util.guid());
    await signInDevice(Member.deviceId());
    Lib.Lifecycle.onSignOut();
    return true;
  },

  makeAnonymous() {
    Member.current = nobody();
  },

  new_session() {
    Member.current.session = null;
  },

  /** True from the first record on. */
  ready: () => ready,
  anonymous: () => Boolean(Member.current.anonymous),
  loggedIn: () => !Member.anonymous(),
  disabled: () => !Member.anonymous() && Member.current.disabled === true,
  blacklisted: () => !Member.anonymous() && Member.current.player_fraud_level === 1,
  program_disabled: () => !Member.anonymous() && Member.current.program_disabled === true,

  isDeveloper: (): boolean =>
    Lib.Build.isDebug() === true || Lib.Network.connectedToWhitelistedIP() || isListed(),
  isAdTester: () => Member.isDeveloper() || Member.is('ad_tester'),
  is: (flag: keyof MemberRecord): boolean =>
    Lib.Build.isDebug() === true || (!Member.anonymous() && Member.current[flag] === true),

  /** Keeps the accounts of developers usable. */
  setDev: limit(5000, 'first', () => {
    const { disabled, developer } = Member.current;
    if (!Member.isDeveloper() || (!disabled && developer === true)) return;
    Member.update({ disabled: false, developer: true });
  }),

  setHomeRoute(record: MemberRecord) {
    handles.homeRoute = Lib.Mentorix.getHomeRoute(record);
  },

  stripPII,

  session: (): MemberSession => Member.current.session ?? {},
  session_seconds(): number {
    const { created_at } = Member.session();
    return created_at ? (TimeHelper.diff(new Date(), created_at) ?? 0) : 0;
  },
};

function nobody(): MemberRecord {
  const id = Store.guid();
  return { anonymous: true, id, player_id: id };
}

/** The member, unless nobody is signed in. */
const known = () => (Member.anonymous() ? null : Member.current);

const loadLater = () => askLater('Member.load', () => Member.load());

/** A record that the app could not start with must never be kept: no later start would get past it. */
function isMember(record?: MemberReply | null): record is MemberReply {
  if (!record?.id || record.guid === null) return false;
  return [record.features ?? [], record.feature_flags ?? []].every(Array.isArray);
}

function stripSecrets(record: MemberReply & { password?: string }) {
  stripPII(record);
  delete record.jwt;
  delete record.password;
}

/** The member of a device: null when the server has refused it, nothing when none has decided. */
async function signInDevice(deviceId?: string): Promise<MemberRecord | null | undefined> {
  const { id } = Member.current;
  const side = mainSide();
  const answer = await Lib.Remote.signIn<MemberReply>(described(deviceId), side);
  const { reply, failed } = answer;
  const isReadable = isRecord(reply);
  checkOutage({ ...answer, failed: failed || !isReadable }, Member.anonymous() && !isReadable);
  // Another account came meanwhile: its token must stay.
  if (Member.current.id !== id || side !== mainSide()) return known();
  // Others are asked by a 401 to come back with a good token. This is the way to one.
  const refusal = answer.status === 401 || isDecided(answer) ? null : undefined;
  if (!reply || typeof reply !== 'object') return refusal;
  Lib.JWT.set(reply.jwt);
  const { error, system_maintenance } = reply;
  if (isMember(reply) && !failed && !error && !system_maintenance) {
    // Who is signed in already need not notice.
    if (reply.id === id) return known();
    return Member.signin(reply) ? reply : null;
  }
  if (system_maintenance && !error) {
    goDown(system_maintenance);
    return undefined;
  }
  // Who is signed in was not refused by a server in trouble. Telling of it would need the next sign-in.
  if (refusal === null || Member.anonymous()) refused(reply);
  return refusal;
}

async function newToken(side: Side): Promise<boolean | undefined> {
  if (side !== mainSide()) return fetchToken(side);
  const member = await signInDevice(Member.deviceId());
  return member === undefined ? undefined : member !== null;
}

/** For the account that the device has on the other side. The member stays who they are. */
async function fetchToken(side: Side): Promise<true | undefined> {
  const isSameAccount = rememberAccount();
  const answer = await Lib.Remote.signIn<MemberReply>(described(Member.deviceId()), side);
  const reply = recordWith(answer, 'jwt');
  if (!reply || !isSameAccount()) return undefined;
  Lib.JWT.set(reply.jwt, side);
  return true;
}

const described = (device_id?: string) => ({
  device_id,
  appsflyer_id: Lib.AppsFlyer.appsFlyerUID(),
  developer: Member.isDeveloper(),
});

/** The device has an account on each side. */
async function followServers() {
  if (needsStagingToken() && !Lib.JWT.of('staging')) await Member.renewToken('staging');
  Member.load();
}

function refused(reply: MemberReply) {
  stripSecrets(reply);
  Lib.Event.track('device_id_signin_error', { ...reply });
  // Without a member there is nothing to show.
  if (Member.anonymous() && !handles.navigation) goDown();
}

Trigger.on('Servers.switched', 'Member', followServers);
