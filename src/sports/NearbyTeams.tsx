import { Empty } from '../ui/Empty';
import { Page } from '../ui/Page';

/** The sports service can't tell which teams are near. */
export const NearbyTeams = () => (
  <Page>
    <Empty message="We couldn't find any nearby teams." />
  </Page>
);
