import { useFocusEffect } from '@react-navigation/native';
import { type PropsWithChildren, useCallback, useRef } from 'react';
import { HomeFeed } from '../../feeds/HomeFeed';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';

export interface RoomProps {
  /** The inner tab that opens first, in rooms with inner tabs. */
  page?: string;
}

interface Props extends PropsWithChildren {
  name: keyof typeof rooms;
  /** Called each time the member opens the room. */
  onFocus?: () => void;
}

declare module '../../lib/Trigger' {
  interface Events {
    /** The member has returned to the room. The first visit fires nothing, as everything is loaded then. */
    'HomeRoom.focused': undefined;
    'GameRoom.focused': undefined;
    'ProfileRoom.focused': undefined;
  }
}

const rooms = {
  HomeRoom: { room: 'home', viewed: 'home_room_viewed', event: 'HomeRoom.focused' },
  GameRoom: { room: 'game', viewed: 'game_room_viewed', event: 'GameRoom.focused' },
  RewardsRoom: { room: 'rewards', viewed: 'rewards_room_viewed', event: undefined },
  TeamRoom: { room: 'team', viewed: 'team_room_viewed', event: undefined },
  TrophyRoom: { room: 'trophy', viewed: 'trophy_room_viewed', event: undefined },
  ProfileRoom: { room: 'profile', viewed: 'profile_room_viewed', event: 'ProfileRoom.focused' },
} as const;

/** One page of the tab view. */
export function Room({ name, onFocus, children }: Props) {
  const { room, viewed, event } = rooms[name];
  const alsoOnFocus = useRef(onFocus);
  alsoOnFocus.current = onFocus;
  const isVisited = useRef(false);

  useFocusEffect(
    useCallback(() => {
      if (event && isVisited.current) Trigger.fire(event);
      isVisited.current = true;
      Lib.Event.track(viewed);
      alsoOnFocus.current?.();
      // The offer network reads the current room. The team room doesn't count.
      if (room !== 'team') Lib.Router.current_room = room;
      Lib.Badges.remove(Lib.Badges.types[room]);
    }, [room, viewed, event]),
  );

  return (
    <HomeFeed testID={name} globalAssign={name === 'HomeRoom' ? 'homeRoom' : undefined}>
      <Lib.DevHeader />
      {children}
    </HomeFeed>
  );
}
