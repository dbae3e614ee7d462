import { Fragment } from 'react';
import { Lib } from '../../lib/Lib';
import { Empty } from '../../ui/Empty';
import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';
import { useSpecials } from './useSpecials';

/** The drawings on a screen of their own. */
export function Specials() {
  const { data, hasFailed, refresh, isRefreshing } = useSpecials();
  if (!data && !hasFailed) return <Loader />;
  return (
    <Page onRefresh={refresh} isRefreshing={isRefreshing}>
      <SpecialsList />
    </Page>
  );
}

/** The same for a page that scrolls. */
export function SpecialsList() {
  const { data = [] } = useSpecials();
  if (!data.length) return <Empty icon="pika|star" message="Unable to find contest." />;
  return data.map((prize, index) => (
    <Fragment key={prize.id ?? index}>
      {Lib.RouteRegistry.renderRoute({ name: 'contest_prize', params: { prize } })}
    </Fragment>
  ));
}
