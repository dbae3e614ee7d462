import { Lib } from '../../lib/Lib';
import { Empty } from '../../ui/Empty';
import { Page } from '../../ui/Page';

/** Stands where a reward was that can't be had any more. */
export const PrizeGone = () => (
  <Page>
    <Empty
      icon="fontawesome|gift"
      message="This reward is not available any more."
      way={{ text: 'See Rewards', onPress: () => Lib.Router.goto('prizes') }}
    />
  </Page>
);
