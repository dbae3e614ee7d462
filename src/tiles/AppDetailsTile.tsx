import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { LiveUpdateVersion } from '../lib/phone/LiveUpdateVersion';
import { clipboard } from '../platform/clipboard';
import { replayClass } from '../platform/sessionReplay';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { RERiri } from '../ui/icons/RERiri';
import { Text } from '../ui/Text';
import { PlainTile } from '../ui/tiles/PlainTile';

type Row = [title: string, value: unknown];

/** Session recordings hide these values: they can sign a device in or track it across apps. */
const secret = ['Device ID', '[DEV] Ad ID'];

/** Shows what support asks for: the IDs of the member and the app, and details of the phone. */
export function AppDetailsTile() {
  const [showsDevice, setShowsDevice] = useState(false);
  const rows = showsDevice ? deviceRows() : appRows();
  return (
    <PlainTile
      icon={<RERiri name="smartpho" size={70} color={Colors.getGold()} />}
      title={showsDevice ? 'Device Info' : 'App Details'}
      subtitle="App details & device info."
      testID="AppDetailsTileView"
    >
      {rows.map(([title, value]) => (
        <View key={title} style={[styles.row, { borderBottomColor: Theme.text('sub') }]}>
          <Text style={[styles.title, { color: Theme.text() }]}>{title}:</Text>
          <Text
            style={[styles.value, { color: Theme.text() }]}
            onPress={() => clipboard.copy(String(value)).catch(() => undefined)}
            {...(secret.includes(title) && replayClass('fs-mask'))}
          >
            {String(value)}
          </Text>
        </View>
      ))}
      <AwesomeButton
        text={showsDevice ? 'See App Details' : 'See Device Info'}
        containerStyle={styles.button}
        onPress={() => setShowsDevice(!showsDevice)}
      />
    </PlainTile>
  );
}

function appRows(): Row[] {
  const { AdTracking, Build, Device, Member } = Lib;
  return [
    ['Member ID', Member.current.id],
    ['Player ID', Member.current.player_id],
    ...(Member.isDeveloper() ? [['[DEV] Ad ID', AdTracking.adId()] as Row] : []),
    ['Device ID', Build.get('DEVICE_ID')],
    ['Bundle ID', Device.info.bundle_id],
    ['Build', Build.get('VERSION')],
    ['Live Update', LiveUpdateVersion()],
    ['Debug', Build.isDebug() ? 'Yes' : 'No'],
  ];
}

const deviceRows = () =>
  Object.entries(Lib.Device.info).filter(([, value]) => typeof value !== 'object');

const styles = StyleSheet.create({
  row: {
    width: Dimensions.SCREEN_WIDTH - 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 15,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  title: { flexShrink: 0, fontWeight: 'bold' },
  value: { maxWidth: 235, flexShrink: 1, textAlign: 'right' },
  button: { marginTop: 20 },
});
