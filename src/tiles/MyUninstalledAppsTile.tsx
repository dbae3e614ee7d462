import { Lib } from '../lib/Lib';
import type { Offer } from '../lib/records/OfferModel';
import { AppGrid } from '../offers/browsing/AppGrid';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Lists apps that the member removed. Their progress is kept for a week, in case they are installed again. */
export function MyUninstalledAppsTile() {
  const apps = Lib.Orbexa.Network.getUninstalledApps();
  if (!apps.length || !Lib.AdTracking.adId()) return <HomeFeedEmptyTile />;
  return (
    <PlainTile
      title="Tracking Broken"
      subtitle="We will keep all the progress you made, but after a week, we will remove the icon."
      testID="MyUninstalledAppsTileView"
    >
      <AppGrid
        offers={apps.flatMap(({ offer }) => offer ?? [])}
        showPoints={false}
        showUsage
        name="UninstalledApp"
        onPress={open}
      />
    </PlainTile>
  );
}

function open(offer: Offer) {
  const { id, display_title } = offer;
  Lib.Event.track('uninstalled_orbexa_icon_pressed', { id, k1: display_title });
  Lib.Router.goto('offers/detail', { offer, inactive: true });
}
