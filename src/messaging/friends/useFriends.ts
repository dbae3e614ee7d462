import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import type { Friends } from './friends';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    friends: Friends;
  }
}

/** The friends whom the member has invited. A message tells when one of them has come further, or the points for it. */
export const useFriends = () =>
  useServerData(['friends'], Lib.Recruit.load, {
    refreshOn: ['HomeRoom.focused', 'Message.onPushReceived', 'Points.earned'],
  });
