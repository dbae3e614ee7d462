import { Empty } from '../../ui/Empty';
import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';
import type { ContestOccurrence } from '../Contests';
import { ContestPrize } from '../drawings/ContestPrize';
import { useSpecials } from './useSpecials';

/** The drawings on a screen of their own. */
export function Specials() {
  const { data, hasFailed, refresh, isRefreshing } = useSpecials();
  if (!data && !hasFailed) return <Loader />;
  return (
    <Page onRefresh={refresh} isRefreshing={isRefreshing}>
      <SpecialsList contests={data} />
    </Page>
  );
}

/** The same for a page that scrolls. */
export const SpecialsList = ({ contests = [] }: { contests?: readonly ContestOccurrence[] }) =>
  contests.length ? (
    contests.map((contest, index) => <ContestPrize key={contest.id ?? index} prize={contest} />)
  ) : (
    <Empty icon="pika|star" message="Unable to find contest." />
  );
