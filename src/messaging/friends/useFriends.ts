import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import type { Friends } from './friends';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    friends: Friends;
  }
}

/** The member's friends. Messages and new points announce their progress, so both load the friends again. */
export const useFriends = () =>
  useServerData(['friends'], Lib.Recruit.load, {
    refreshOn: ['HomeRoom.focused', 'Message.onPushReceived', 'Points.earned'],
  });
