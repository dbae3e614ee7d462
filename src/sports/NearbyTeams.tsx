import { Empty } from '../ui/Empty';
import { Page } from '../ui/Page';

/** The sports service has no request for nearby teams. */
export const NearbyTeams = () => (
  <Page>
    <Empty message="We couldn't find any nearby teams." />
  </Page>
);
