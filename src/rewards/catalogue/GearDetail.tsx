import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/useServerData';
import { useViewed } from '../../lib/useViewed';
import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';
import type { PrizeRecord } from '../records';
import { GearOptions, optionsOf } from './GearOptions';
import { GearUnavailable } from './GearUnavailable';

declare module '../../lib/useServerData' {
  interface ServerData {
    prize: PrizeRecord;
  }
}

/** Gear, of which the member chooses a style, a size or a colour. */
export function GearDetail({ gear }: { gear: PrizeRecord }) {
  useViewed('gear_detail_viewed');
  // Lists of prizes may leave the options out.
  const isWhole = optionsOf(gear).length > 0;
  const { data, hasFailed } = useServerData(['prize', gear.id], () => Lib.Prize.get(gear.id), {
    enabled: !isWhole,
  });
  if (!isWhole && !data && !hasFailed) return <Loader />;

  const whole = isWhole ? gear : data;
  return (
    <Page>
      {whole && optionsOf(whole).length ? (
        <GearOptions gear={whole} />
      ) : (
        <GearUnavailable openGiftCards={leaveForGiftCards} />
      )}
    </Page>
  );
}

function leaveForGiftCards() {
  Lib.Router.back();
  Lib.Router.goto('prizes', { page: 'GIFT CARDS' });
}
