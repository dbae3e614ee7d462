import { Empty } from '../../ui/Empty';
import { List } from '../../ui/List';
import { ContestPrize } from '../drawings/ContestPrize';
import { useSpecials } from './useSpecials';

/** The screen with the special contests. */
export const Specials = () => (
  <List
    list={useSpecials()}
    renderRow={(contest) => <ContestPrize prize={contest} />}
    empty={<Empty icon="pika|star" message="Unable to find contest." />}
  />
);
