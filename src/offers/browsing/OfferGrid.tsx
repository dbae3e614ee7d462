/*
 * Shows a compact grid of offers whose apps aren't installed yet. `OfferGrid` loads the offers and
 * then checks, in this order, the daily install limit, the advertising id and the arrival of the
 * data; the first that stands in the way decides what is drawn instead. A tap passes the whole
 * offer to the `offer` route.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import type { OffersReply } from '../Offer';
import { AppGrid, AppGridSkeleton } from './AppGrid';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'offer grid': OffersReply;
  }
}

interface Props {
  /** The place where the offers are shown, for the offer network. */
  fill_location?: string;
  /**
   * The most apps to show, counted after the installed ones are left out. The request asks for 20
   * whatever this is.
   */
  limit?: number;
  /** The size of a cell. The icon is 25 points smaller. */
  tile_size?: number;
  /**
   * Used only for the ad that replaces the grid when there is no advertising id. The cells follow
   * `tile_size`.
   */
  width?: number;
}

/** A grid of apps to install, for use in a tile. */
export function OfferGrid({
  fill_location = '',
  limit = 100,
  tile_size = (Dimensions.SCREEN_WIDTH - 95) / 3,
  width = Dimensions.SCREEN_WIDTH,
}: Props) {
  // The hook comes before the early returns to keep the order of hooks stable, so it also runs
  // while the limit notice is shown.
  const { data } = useServerData(
    ['offer grid', fill_location],
    () => Lib.Orbexa.Offer.index({ limit: 20, fill_location }),
    { refreshOn: ['advertising_id.changed', 'Orbexa.install_created', 'Orbexa.Offer.blacklisted'] },
  );
  const { Network } = Lib.Orbexa;
  if (Network.hasReachedRewardedInstallLimit()) {
    return (
      <View style={styles.notice}>
        <Text style={styles.title}>No more apps available today.</Text>
        <Text style={styles.text}>
          You have reached your daily install limit (5), do more tomorrow.
        </Text>
      </View>
    );
  }
  if (!Lib.AdTracking.adId()) return <Lib.AdIdAd width={width} />;
  // Three apps make a row, and the skeleton has at most three rows: a limit of 4 gives 2 rows,
  // while the default of 100 would give 34 and is cut to 3.
  if (!data)
    return <AppGridSkeleton rows={Math.min(3, Math.ceil(limit / 3))} tile_size={tile_size} />;

  // Installed offers are filtered out before the cut to `limit`. The other way round, they would
  // use up places and leave the grid shorter than it could be.
  const installed = new Set(Network.installedApps.map(({ offer_id }) => offer_id));
  return (
    <AppGrid
      offers={data.result.filter(({ id }) => !installed.has(id)).slice(0, limit)}
      tile_size={tile_size}
      name="Offer"
      onPress={(offer) => Lib.Router.goto('offer', { offer })}
    />
  );
}

const styles = StyleSheet.create({
  notice: { padding: 30, borderWidth: 1, borderColor: Colors.offWhite2, borderRadius: 10 },
  title: { fontSize: 20, lineHeight: 26, textAlign: 'center' },
  text: { marginTop: 10, color: Colors.gray6, fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
