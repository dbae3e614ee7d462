import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { recordWith } from '../lib/server/response';
import { retryLater } from '../lib/server/retryLater';
import { hasSwitched, leaveServers } from '../lib/server/servers';
import type { MemberReply } from './memberReply';

/** What production last said of who has switched to staging. Only developers can, so they were one then. */
let isListedInProduction = true;

/** Whether the member is on the list of developers. Staging has another one, which says nothing. */
export const isListed = () =>
  handles.sevrinHost ? isListedInProduction : Lib.Member.current.developer === true;

/** Who is no developer any more has no menu to switch back in. To be asked at each start. */
export async function checkSwitchedServers() {
  if (!hasSwitched()) return;
  const isDeveloper = await findDeveloper();
  if (isDeveloper === undefined) retryLater('checkSwitchedServers', checkSwitchedServers);
  if (isDeveloper !== false) return;
  leaveServers();
  Lib.Member.load();
}

/** Undefined until production has told, and the phone's public address is known. */
async function findDeveloper(): Promise<boolean | undefined> {
  const record = recordWith(await Lib.Remote.getInProduction<MemberReply>(), 'id');
  if (!record) return undefined;
  isListedInProduction = record.developer === true;
  if (isListedInProduction || Lib.Build.isDebug()) return true;
  await Lib.Network.getPublicIPAddress();
  const isKnown = Lib.Network.ipAddress !== null || !Lib.Build.get('TRUSTED_ADDRESSES')?.length;
  return isKnown ? Lib.Network.connectedToWhitelistedIP() : undefined;
}
