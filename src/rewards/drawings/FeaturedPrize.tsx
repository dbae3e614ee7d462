import { Lib } from '../../lib/Lib';
import { Loader } from '../../ui/Loader';
import { Unavailable } from '../../ui/Unavailable';
import { onPage } from '../catalogue/onPage';
import { useSpecials } from '../catalogue/useSpecials';
import { ContestPrize } from './ContestPrize';
import { NoDrawing } from './NoDrawing';

/** The first of the drawings that members enter with their points. */
export function FeaturedPrize() {
  const { data: specials, hasFailed } = useSpecials();
  if (!specials && !hasFailed) return <Loader style={{ height: 300 }} />;
  if (!specials?.length) return <NoDrawing />;
  return Lib.Feature.iosPrerelease() ? <Unavailable /> : <ContestPrize prize={specials[0]} />;
}

export const FeaturedPrizeScreen = onPage(FeaturedPrize);
