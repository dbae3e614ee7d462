import { Lib } from '../../lib/Lib';
import { useViewed } from '../../lib/tracking/useViewed';
import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';
import { canDeliverGear } from '../canDeliverGear';
import type { PrizeRecord } from '../records';
import { useLatestPrize } from '../useLatestPrize';
import { GearOptions, optionsOf } from './GearOptions';
import { GearUnavailable } from './GearUnavailable';

/** The screen of a piece of gear, where the member chooses a style, size or color. */
export function GearDetail(props: { gear: PrizeRecord }) {
  useViewed('gear_detail_viewed');
  const { prize, isLoading } = useLatestPrize(props.gear);
  const gear = canDeliverGear() ? prize : undefined;
  const hasOptions = gear && optionsOf(gear).length > 0;
  // Lists may leave out the options. The full record has them.
  if (gear && !hasOptions && isLoading) return <Loader />;
  return (
    <Page>
      {hasOptions ? (
        <GearOptions gear={gear} />
      ) : (
        <GearUnavailable openGiftCards={leaveForGiftCards} />
      )}
    </Page>
  );
}

function leaveForGiftCards() {
  Lib.Router.back();
  Lib.Prize.openGiftCards();
}
