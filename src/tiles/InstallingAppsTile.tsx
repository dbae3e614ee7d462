import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import type { Offer } from '../lib/records/OfferModel';
import { pluralize } from '../lib/records/pluralize';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Lists installs that were started but not confirmed yet. */
export function InstallingAppsTile() {
  const installs = Lib.AppInstall.getStartedAppInstalls();
  if (!installs.length) return <HomeFeedEmptyTile />;
  return (
    <PlainTile
      title="Installs In Progress..."
      subtitle={`You have ${pluralize(installs.length, 'app install', 'apps installs')} started.`}
      testID="InstallingAppsTileView"
    >
      {installs.map(({ ad }) => (
        <Row key={ad.id} offer={ad} />
      ))}
    </PlainTile>
  );
}

function Row({ offer }: { offer: Offer }) {
  const [isChecking, setChecking] = useState(false);
  const confirm = async () => {
    Lib.Event.track('pending_install_pressed', { id: offer.id });
    setChecking(true);
    const outcome = await Lib.Orbexa.Usage.confirmInstall(offer);
    if (outcome === 'confirmed') await Lib.Orbexa.Install.index_unthrottled();
    if (outcome === 'noResponse') Lib.Orbexa.Modals.installUnconfirmed(offer);
    setChecking(false);
  };
  return (
    <View style={styles.row}>
      <Image source={{ uri: offer.icon ?? '' }} style={styles.icon} imageStyle={styles.rounded} />
      <AwesomeButton
        text="Confirm Install Now"
        loading={isChecking}
        style={styles.button}
        onPress={confirm}
      />
    </View>
  );
}

const size = Dimensions.SCREEN_WIDTH / 4 - 30;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 20, marginBottom: 10 },
  icon: { width: size, height: size },
  rounded: { borderRadius: 14 },
  button: { height: 50, width: Dimensions.SCREEN_WIDTH / 2 },
});
