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

/** From the press on: what is owed to the member comes first. */
let isLeaving = false;
let isSigningOut = false;
/** Whoever needs a new token meanwhile waits for the same. */
const renewals: { [Name in Side]?: Promise<boolean | undefined> } = {};

/** How members get into their account, stay there and leave it. It is part of `Member`. */
export const memberSignIn = {
  /** Answers whether the member may go on: one who is disabled gets no further than this. */
  signin(record: MemberReply | null | undefined, goToOnboarding = false): boolean {
    if (!isMember(record)) return false;
    Lib.Member.set(record);
    dispatch(loadMember({ ...record }));
    if (Lib.Member.disabled()) return false;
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
    // Each answer makes a new account, and the last one may still be on its way.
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
    // The next account belongs to the servers of members.
    leaveServers();
    emptyStore();
    secureStorage.set('device_id', Util.guid());
    await signInDevice(Lib.Member.deviceId());
    Lib.Lifecycle.onSignOut();
    return true;
  },
};

/** The member, unless nobody is signed in. */
export const known = () => (Lib.Member.anonymous() ? null : Lib.Member.current);

/** The member of a device: null when the server has refused it, nothing when none has decided. */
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
  // Another account came meanwhile: its token must stay.
  if (Lib.Member.current.id !== id || side !== mainSide()) return known();
  // Elsewhere a 401 asks for a better token. Here it is a refusal: this is where tokens come from.
  const refusal = response.status === 401 || hasClearOutcome(response) ? null : undefined;
  if (!body || typeof body !== 'object') return refusal;
  Lib.JWT.set(body.jwt);
  const { error, system_maintenance } = body;
  if (isMember(body) && !failed && !error && !system_maintenance) {
    // Who is signed in already need not notice.
    if (body.id === id) return known();
    return Lib.Member.signin(body) ? body : null;
  }
  if (system_maintenance && !error) {
    goDown(system_maintenance);
    return undefined;
  }
  // A server in trouble refuses nobody who is signed in, and to report it would bring the next sign-in.
  if (refusal === null || Lib.Member.anonymous()) refused(body);
  return refusal;
}

async function newToken(side: Side): Promise<boolean | undefined> {
  if (side !== mainSide()) return fetchToken(side);
  const member = await signInDevice(Lib.Member.deviceId());
  return member === undefined ? undefined : member !== null;
}

/** For the account that the device has on the other side. The member stays who they are. */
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

/** The device has an account on each side. */
async function followServers() {
  if (needsStagingToken() && !Lib.JWT.of('staging')) await Lib.Member.renewToken('staging');
  Lib.Member.load();
}

function refused(body: MemberReply) {
  stripSecrets(body);
  Lib.Event.track('device_id_signin_error', { ...body });
  // Without a member there is nothing to show.
  if (Lib.Member.anonymous() && !handles.navigation) goDown();
}

Trigger.on('Servers.switched', 'Member.followServers', followServers);
