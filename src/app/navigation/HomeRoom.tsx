import { useLayoutEffect } from 'react';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Trigger } from '../../lib/Trigger';
import { canDeliverGear } from '../../rewards/canDeliverGear';
import { TileList } from '../../ui/tiles/TileList';
import { Room } from './Room';
import type { TileKey } from './TileRegistry';

declare module '../../lib/Trigger' {
  interface Events {
    'Home.mounted': undefined;
  }
}

/** The tab EARN: what the member can do for points today. */
export function HomeRoom() {
  // A layout effect runs before the focus effect of the room.
  useLayoutEffect(() => {
    Lib.Rating.requestInAppReview();
    Trigger.fire('Home.mounted');
  }, []);
  // Runs right after the order, because the member may close the app before returning to this tab.
  useTrigger('Redemption.redeemed', () => {
    if (isOrdered()) dropGear();
  });

  const onFocus = () => {
    dropGear();
    Lib.Push.checkIOSPushPermissions();
  };

  return (
    <Room name="HomeRoom" onFocus={onFocus}>
      <TileList tiles={homeTiles()} source="HomeRoom" />
    </Room>
  );
}

export function homeTiles(): TileKey[] {
  const { CheckPoints, Feature, Program } = Lib;
  return [
    'app_transition',
    'location_reward',
    'usage_access_2',
    'phone_verification_2',
    'processing_gift_cards',
    'claim_gift_cards',
    ...when(!CheckPoints.prize_chosen(), 'select_reward'),
    'activity_groups',
    'fivek_a_day_2',
    'surveys_question',
    'social',
    ...when(Program.is('track-perks'), 'featured_prize_2'),
    'activity_list',
    'max_daily_points',
    ...when(Feature.isAvailable('news'), Program.league() ? 'team_update' : 'team_news'),
  ];
}

const when = (isListed: boolean, key: TileKey) => (isListed ? [key] : []);

/** Asks a member who saves for gear to choose another reward. */
function dropGear() {
  if (canDeliverGear() || Lib.Prize.chosenKind() !== 'Gear') return;
  const hasOrdered = isOrdered();
  Lib.Prize.remove();
  if (hasOrdered) return;
  Lib.Modals.alert(
    'We are working to transfer to a new gear provider. Don’t worry though, we still have Fanatics gift cards available under the gift cards tab!',
    'Gear Currently Unavailable',
  );
}

/** Whether the last order was for the chosen prize. */
const isOrdered = () => Lib.Redemption.placed?.gift_card_id === Lib.Prize.chosen().id;
