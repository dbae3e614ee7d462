import { dispatch, loadMember, setMember } from '../lib/actions';
import { handles } from '../lib/handles';
import { isRecord } from '../lib/isRecord';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { oneEnd } from '../lib/oneEnd';
import type { MemberRecord, MemberSession, PersonalData } from '../lib/records';
import { Store } from '../lib/Store';
import { TimeHelper } from '../lib/TimeHelper';
import { Trigger } from '../lib/Trigger';
import { analytics } from '../platform/analytics';
import { defaultFeatures } from './defaultFeatures';
import { announcesMaintenance, checkOutage, goDown } from './maintenance';
import { memberAccount } from './memberAccount';
import { memberProgress } from './memberProgress';
import { piiKeys, stripPII } from './personalData';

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
    /** What the device signs in with after a sign-out: an identifier without a past. */
    'account:device_id': string;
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
let isSigningOut = false;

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
  init(callback?: (stored: MemberRecord | null) => void) {
    Member.get((stored) => {
      if (stored) Member.load();
      callback?.(stored);
    });
    Trigger.on('App.after_xlong_pause', 'Member.load', () => Member.load());
  },

  get(callback?: (stored: MemberRecord | null) => void) {
    const stored = Store.get('account:member') ?? null;
    Member.set(stored);
    Member.new_session();
    callback?.(stored);
  },

  /** Asks the server for the member's record; `onFailure` runs when none arrives. */
  load(onMember?: (member: MemberRecord) => void, onFailure?: () => void) {
    const account = Member.current.id;
    Lib.Remote.get<MemberReply>(
      '/api/v2/member/attributes.json',
      {},
      ...oneEnd<MemberReply>(
        (reply, { failed }) => {
          if (reply.system_maintenance) goDown(reply.system_maintenance);
          // Who has signed out meanwhile must not come back.
          const isCurrent = Member.current.id === account;
          if (failed || !isMember(reply) || reply.system_maintenance || !isCurrent) {
            return onFailure?.();
          }
          reply.daily_points ||= 0;
          Member.set(reply);
          dispatch(loadMember({ ...reply }));
          Trigger.fire('Member.loaded');
          onMember?.(reply);
        },
        onFailure,
        (error) => checkOutage(error, error instanceof Error),
      ),
    );
  },

  /** Makes a record the current one and tells everybody. */
  set(record?: MemberReply | null, callback?: (member: MemberRecord) => void) {
    if (!isMember(record)) return;
    record.features ??= defaultFeatures();
    stripSecrets(record);
    const previous = Member.current.id;
    dispatch(setMember({ ...record }));
    Store.set('account:member', record);
    Member.current = record;
    Member.setHomeRoute(record);
    Lib.Targeting.load();
    Member.setDev();
    ready = true;
    Trigger.fire('Member.set', record);
    Lib.Lifecycle.onMemberRefreshed(record);
    if (record.id !== previous) Lib.Lifecycle.onMemberChanged(record);
    analytics.setUserId(String(record.player_id));
    callback?.(Member.current);
  },

  /** A disabled member gets no further than this: neither the hook nor the callback runs. */
  signin(
    record: MemberReply | null | undefined,
    callback?: () => void,
    goToOnboarding: boolean | null = false,
  ) {
    if (!isMember(record)) return;
    Member.set(record);
    dispatch(loadMember({ ...record }));
    if (Member.disabled()) return;
    Lib.Lifecycle.onSignIn(record, goToOnboarding ?? true);
    callback?.();
  },

  /** Signs in the account of a device; a device that is not known yet gets a new one. */
  deviceSignin: limit(3000, 'first', signInDevice),
  /** Who has signed out must not come back with the device's own identifier. */
  deviceId: () => Store.get('account:device_id') ?? Lib.Build.get('DEVICE_ID'),

  signout(callback?: () => void) {
    // Each answer makes a new account.
    if (isSigningOut) return;
    isSigningOut = true;
    const { Build, Modals, Prize, Remote } = Lib;
    const member = { member_id: Member.current.id, device_id: Build.get('DEVICE_ID') };
    Store.clear();
    Prize?.reset();
    fetch(Remote.endpoint('/login/signout.json'), {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(member),
    })
      .then((response) => (response.ok ? response.json() : null))
      .catch(() => null)
      .then((reply) => {
        isSigningOut = false;
        if (!reply || reply.error) return Modals.alert('ERROR SIGNING OUT');
        Member.makeAnonymous();
        // Nothing may go on in the old member's name, whatever was stored while the server answered.
        Lib.JWT.remove();
        Lib.Mentorix.feedAssignment = null;
        Store.clear();
        Store.set('account:device_id', Lib.Util.guid());
        signInDevice(Member.deviceId(), Lib.Lifecycle.onSignOut, Lib.Lifecycle.onSignOut);
        callback?.();
      });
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
    Lib.Build.isDebug() === true ||
    Lib.Network.connectedToWhitelistedIP() ||
    Member.current.developer === true,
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

  piiKeys: () => piiKeys,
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

/** A record that the app could not start with must never be kept: no later start would get past it. */
function isMember(record?: MemberReply | null): record is MemberReply {
  const lists: unknown[] = [record?.features ?? [], record?.feature_flags ?? []];
  return Boolean(record?.id) && lists.every((list) => Array.isArray(list) && list.every(isRecord));
}

function stripSecrets(record: MemberReply & { password?: string }) {
  stripPII(record);
  delete record.jwt;
  delete record.password;
}

function signInDevice(
  deviceId: string | undefined,
  callback?: (member: MemberRecord | null) => void,
  onNothing?: () => void,
) {
  const device = {
    device_id: deviceId,
    appsflyer_id: Lib.AppsFlyer.appsFlyerUID(),
    developer: Member.isDeveloper(),
  };
  Lib.Remote.post(
    '/api/v3/login/adid',
    device,
    ...oneEnd<MemberReply>(
      (reply, { failed }) => {
        Lib.JWT.set(reply.jwt);
        const { error, system_maintenance } = reply;
        if (isMember(reply) && !failed && !error && !system_maintenance) {
          Member.signin(reply, () => callback?.(reply));
          return;
        }
        if (system_maintenance && !error) goDown(system_maintenance);
        else refused(reply);
        callback?.(null);
      },
      onNothing,
      (error) => checkOutage(error, typeof error !== 'string' || announcesMaintenance(error)),
    ),
  );
}

function refused(reply: MemberReply) {
  stripSecrets(reply);
  Lib.Event.track('device_id_signin_error', { ...reply });
  // Without a member there is nothing to show.
  if (!handles.navigation) goDown();
}
