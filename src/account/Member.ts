import { dispatch, loadMember, setMember } from '../lib/actions';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { isRecord } from '../lib/records/isRecord';
import type { MemberRecord, MemberSession } from '../lib/records/memberRecords';
import { rememberAccount } from '../lib/rememberAccount';
import { changes } from '../lib/rendering/changes';
import { Store } from '../lib/Store';
import { newestResponses } from '../lib/server/newestResponses';
import { cancelRetry, retryLater } from '../lib/server/retryLater';
import { Trigger } from '../lib/Trigger';
import { TimeHelper } from '../lib/time/TimeHelper';
import { analytics } from '../platform/analytics';
import { defaultFeatures } from './defaultFeatures';
import { isListed } from './developers';
import { checkOutage, goDown } from './maintenance';
import { memberAccount } from './memberAccount';
import { memberProgress } from './memberProgress';
import { isMember, type MemberReply, stripSecrets } from './memberReply';
import { memberSignIn, signedInMember } from './memberSignIn';
import { stripPII } from './personalData';

declare module '../lib/handles' {
  interface Handles {
    /** The route that "home" leads to for this member. */
    homeRoute?: string;
  }
}

declare module '../lib/Trigger' {
  interface Events {
    /** Fires twice for each new record of the member. */
    'Member.set': MemberRecord;
    /** Fires when the account has changed, after a sign-in, a sign-out or a merge of accounts. */
    'Member.changed': MemberRecord;
    /** Fires when the member's record was loaded from the server. */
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

/** The install attribution, with its keys in lower case. */
export type Attribution = Record<string, unknown>;

let ready = false;
/** The last account that was signed in since the app started. */
let account: MemberRecord['id'];
const beginLoad = newestResponses();

/** The member who uses the app: their record and all requests about their account. */
export const Member = {
  ...memberAccount,
  ...memberProgress,
  ...memberSignIn,

  /** The member's record. Forms and setup steps change it in place, and `set` replaces it. */
  current: placeholderMember(),
  /** True while an onboarding feed guides the member. */
  onboarding: false,
  attribution: undefined as Attribution | undefined,

  /** Restores the stored record, then loads it again from the server. */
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

  /** Loads the member's record from the server. Returns null when that fails. */
  async load(): Promise<MemberRecord | null> {
    cancelRetry('Member.load');
    const isNewest = beginLoad();
    const isSameAccount = rememberAccount();
    const response = await Lib.Remote.get<MemberReply>('/api/v2/member/attributes.json');
    // The request may have signed the device in to another account, for example after a restored backup.
    if (response.failed && !isSameAccount()) return signedInMember();
    const isOutage = ![undefined, 401].includes(response.status) && !isRecord(response.body);
    checkOutage(response, isOutage);
    const { body, failed } = response;
    if (body?.system_maintenance) goDown(body.system_maintenance);
    if (failed || body?.system_maintenance || !isMember(body)) {
      loadLater();
      return null;
    }
    if (!isNewest()) return signedInMember();
    body.daily_points ||= 0;
    Member.set(body);
    dispatch(loadMember({ ...body }));
    Trigger.fire('Member.loaded');
    return body;
  },

  /** Replaces the member's record, stores it and fires the events. */
  set(record?: MemberReply | null) {
    if (!isMember(record)) return;
    // The app can't start without these fields. If the server leaves one out, its known value is kept.
    const known: MemberRecord = record.id === Member.current.id ? Member.current : {};
    record.guid ??= known.guid;
    const features = [record.features, known.features].find(Array.isArray) ?? defaultFeatures();
    record.features = features.filter(isRecord);
    const flags = [record.feature_flags, known.feature_flags].find(Array.isArray);
    record.feature_flags = flags?.filter(isRecord);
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

  /** Adds fields that the server has saved. A record that was requested earlier must not overwrite them. */
  merge(fields: MemberRecord) {
    beginLoad()();
    Object.assign(Member.current, fields);
    // The app may be closed before the new record has been loaded.
    Store.set('account:member', Member.current);
    changes.notify();
  },

  makeAnonymous() {
    Member.current = placeholderMember();
  },

  new_session() {
    Member.current.session = null;
  },

  /** True as soon as the first record was set. */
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

  /** Marks the accounts of developers as such, and enables them again when they were disabled. */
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

function placeholderMember(): MemberRecord {
  const id = Store.guid();
  return { anonymous: true, id, player_id: id };
}

const loadLater = () => retryLater('Member.load', () => Member.load());
