import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Dimensions } from '../../ui/Dimensions';
import { ListStatus } from '../../ui/List';
import { onPage } from '../../ui/onPage';
import { Skeleton } from '../../ui/Skeleton';
import { Unavailable } from '../../ui/Unavailable';
import { useSpecials } from '../catalogue/useSpecials';
import { ContestPrize } from './ContestPrize';
import { NoDrawing } from './NoDrawing';

/** Shows the first special drawing. */
export function FeaturedPrize() {
  const specials = useSpecials();
  if (!specials.data?.length) {
    return (
      <ListStatus
        list={specials}
        what="The prize"
        empty={<NoDrawing />}
        skeleton={
          <Skeleton>
            <View style={styles.card} />
          </Skeleton>
        }
      />
    );
  }
  return Lib.Feature.iosPrerelease() ? <Unavailable /> : <ContestPrize prize={specials.data[0]} />;
}

export const FeaturedPrizeScreen = onPage(FeaturedPrize);

const styles = StyleSheet.create({
  // The usual height of a drawing.
  card: { width: Dimensions.SCREEN_WIDTH - 30, height: 470, borderRadius: 10 },
});
