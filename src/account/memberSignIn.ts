import { dispatch, loadMember } from '../lib/actions';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { isRecord } from '../lib/records/isRecord';
import type { MemberRecord } from '../lib/records/memberRecords';
import { rememberAccount } from '../lib/rememberAccount';
import { flushBeforeAccountSwitch } from '../lib/server/outbox';
import { request } from '../lib/server/request';
import { hasClearOutcome, recordWith } from '../lib/server/response';
import { leaveServers, mainSide, needsStagingToken, type Side } from '../lib/server/servers';
import { Trigger } from '../lib/Trigger';
import { Util } from '../lib/Util';
import { secureStorage } from '../platform/secureStorage';
import { emptyStore } from './emptyStore';
import { checkOutage, goDown } from './maintenance';
import { isMember, type MemberReply, stripSecrets } from './memberReply';

/** True as soon as the member has pressed "sign out". The outbox is flushed before the request is sent. */
let isLeaving = false;
let isSigningOut = false;
/** The pending sign-ins. All requests that need a new token wait for the same one. */
const renewals: { [Name in Side]?: Promise<boolean | undefined> } = {};

/** The part of `Member` that signs in, renews tokens and signs out. */
export const memberSignIn = {
  /** Returns whether the member can use the app. Disabled members can't. */
  signin(record: MemberReply | null | undefined, goToOnboarding = false): boolean {
    if (!isMember(record)) return false;
    Lib.Member.set(record);
    dispatch(loadMember({ ...record }));
    if (Lib.Member.disabled()) return false;
    Lib.Lifecycle.onSignIn(record, goToOnboarding);
    return true;
  },

  /** Signs in with a device ID. The server creates an account for an unknown one. */
  deviceSignin: limit(3000, 'first', signInDevice),
  /** After a sign-out, the device's own ID must not sign the member back in. */
  deviceId: () => secureStorage.get('device_id') || Lib.Build.get('DEVICE_ID'),

  /** Signs in again for a new token. Returns undefined when no server accepted or refused it. */
  async renewToken(side: Side): Promise<boolean | undefined> {
    if (isSigningOut) return undefined;
    renewals[side] ??= newToken(side).finally(() => {
      delete renewals[side];
    });
    return renewals[side];
  },

  /** Returns whether the server accepted it. Only then is the member's data deleted from the phone. */
  async signout(): Promise<boolean> {
    // Each sign-out creates a new account, so a second press must not start another one.
    if (isLeaving || Lib.Member.anonymous()) return false;
    isLeaving = true;
    await flushBeforeAccountSwitch();
    isSigningOut = true;
    const { body, failed } = await request<MemberReply>(
      'POST',
      Lib.Remote.endpoint('/login/signout.json'),
      { body: { member_id: Lib.Member.current.id, device_id: Lib.Build.get('DEVICE_ID') } },
    );
    isSigningOut = false;
    isLeaving = false;
    if (failed || !body || body.error) {
      Lib.Modals.alert('ERROR SIGNING OUT');
      return false;
    }
    Lib.Member.makeAnonymous();
    Lib.JWT.remove();
    Lib.Prize.reset();
    // The next account belongs to the production servers.
    leaveServers();
    emptyStore();
    secureStorage.set('device_id', Util.guid());
    await signInDevice(Lib.Member.deviceId());
    Lib.Lifecycle.onSignOut();
    return true;
  },
};

/** Returns the member, or null when nobody is signed in. */
export const signedInMember = () => (Lib.Member.anonymous() ? null : Lib.Member.current);

/** Returns null when the server refused the sign-in, and undefined when no server accepted or refused it. */
async function signInDevice(deviceId?: string): Promise<MemberRecord | null | undefined> {
  const { id } = Lib.Member.current;
  const side = mainSide();
  const response = await Lib.Remote.signIn<MemberReply>(described(deviceId), side);
  const { body, failed } = response;
  const isReadable = isRecord(body);
  checkOutage(
    { ...response, failed: failed || !isReadable },
    Lib.Member.anonymous() && !isReadable,
  );
  // The account has changed meanwhile, and its token must not be replaced.
  if (Lib.Member.current.id !== id || side !== mainSide()) return signedInMember();
  // A sign-in needs no token. So 401 doesn't mean an expired token here, but a refusal.
  const refusal = response.status === 401 || hasClearOutcome(response) ? null : undefined;
  if (!body || typeof body !== 'object') return refusal;
  Lib.JWT.set(body.jwt);
  const { error, system_maintenance } = body;
  if (isMember(body) && !failed && !error && !system_maintenance) {
    // The same member only needed a new token.
    if (body.id === id) return signedInMember();
    return Lib.Member.signin(body) ? body : null;
  }
  if (system_maintenance && !error) {
    goDown(system_maintenance);
    return undefined;
  }
  // During an outage the member stays signed in. Tracking the error would only cause another sign-in.
  if (refusal === null || Lib.Member.anonymous()) refused(body);
  return refusal;
}

async function newToken(side: Side): Promise<boolean | undefined> {
  if (side !== mainSide()) return fetchToken(side);
  const member = await signInDevice(Lib.Member.deviceId());
  return member === undefined ? undefined : member !== null;
}

/** Gets a token for the other servers, production or staging. The current member stays. */
async function fetchToken(side: Side): Promise<true | undefined> {
  const isSameAccount = rememberAccount();
  const response = await Lib.Remote.signIn<MemberReply>(described(Lib.Member.deviceId()), side);
  const body = recordWith(response, 'jwt');
  if (!body || !isSameAccount()) return undefined;
  Lib.JWT.set(body.jwt, side);
  return true;
}

const described = (device_id?: string) => ({
  device_id,
  appsflyer_id: Lib.AppsFlyer.appsFlyerUID(),
  developer: Lib.Member.isDeveloper(),
});

/** After a switch of servers, loads the account that the device has there. */
async function followServers() {
  if (needsStagingToken() && !Lib.JWT.of('staging')) await Lib.Member.renewToken('staging');
  Lib.Member.load();
}

function refused(body: MemberReply) {
  stripSecrets(body);
  Lib.Event.track('device_id_signin_error', { ...body });
  // The app can't show anything without a member.
  if (Lib.Member.anonymous() && !handles.navigation) goDown();
}

Trigger.on('Servers.switched', 'Member.followServers', followServers);
