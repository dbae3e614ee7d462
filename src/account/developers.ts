import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { recordWith } from '../lib/server/response';
import { retryLater } from '../lib/server/retryLater';
import { hasSwitched, leaveServers } from '../lib/server/servers';
import type { MemberReply } from './memberReply';

/**
 * Whether production lists the member as a developer, for members who use the staging servers. Only
 * developers can switch to them, so it starts with true.
 */
let isListedInProduction = true;

/** Whether the member is listed as a developer. The list of the staging servers doesn't count. */
export const isListed = () =>
  handles.sevrinHost ? isListedInProduction : Lib.Member.current.developer === true;

/**
 * Switches back to the production servers when the member is no developer any more, because the menu for
 * it is gone then. Runs at each start.
 */
export async function checkSwitchedServers() {
  if (!hasSwitched()) return;
  const isDeveloper = await findDeveloper();
  if (isDeveloper === undefined) retryLater('checkSwitchedServers', checkSwitchedServers);
  if (isDeveloper !== false) return;
  leaveServers();
  Lib.Member.load();
}

/** Returns undefined when production doesn't respond, or while the phone's public address is unknown. */
async function findDeveloper(): Promise<boolean | undefined> {
  const record = recordWith(await Lib.Remote.getMemberInProduction<MemberReply>(), 'id');
  if (!record) return undefined;
  isListedInProduction = record.developer === true;
  if (isListedInProduction || Lib.Build.isDebug()) return true;
  await Lib.Network.getPublicIPAddress();
  const isKnown = Lib.Network.ipAddress !== null || !Lib.Build.get('TRUSTED_ADDRESSES')?.length;
  return isKnown ? Lib.Network.connectedToWhitelistedIP() : undefined;
}
