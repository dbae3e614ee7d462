import { Lib } from '../../lib/Lib';
import { Empty } from '../../ui/Empty';
import { Page } from '../../ui/Page';

/** Shown instead of a prize that is gone. */
export const PrizeGone = () => (
  <Page>
    <Empty
      icon="fontawesome|gift"
      message="This reward is not available any more."
      action={{ text: 'See Rewards', onPress: () => Lib.Prize.openGiftCards() }}
    />
  </Page>
);
