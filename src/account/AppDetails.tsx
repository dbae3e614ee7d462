import { StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import { LiveUpdateVersion } from '../lib/phone/LiveUpdateVersion';
import { type ReplayClass, replayClass } from '../platform/sessionReplay';
import { Text } from '../ui/Text';
import { Colors } from './Colors';

/** Lists what support needs to know about the member's account, app and phone. */
export function AppDetails() {
  const { AdTracking, Build, Device, Member } = Lib;
  const { id, guid, player_id } = Member.current;
  return (
    <View style={styles.details}>
      <Heading text="App Details" />
      <Row name="Member ID" value={id} />
      <Row name="Member GUID" value={guid} />
      <Row name="Player ID" value={player_id} />
      <Row name="Ad ID" value={AdTracking.adId()} fsClass="fs-mask" />
      <Row name="Device ID" value={Build.get('DEVICE_ID')} fsClass="fs-mask" />
      {Member.isDeveloper() && <Row name="Bundle ID" value={Device.info.bundle_id} />}
      <Row name="Build" value={Build.get('VERSION')} />
      <Row name="Live Update" value={LiveUpdateVersion()} />
      <Row name="Debug" value={Build.isDebug() ? 'Yes' : 'No'} />

      <Heading text="Device Info" />
      {Object.entries(Device.info)
        .filter(([, value]) => typeof value !== 'object')
        .map(([name, value]) => (
          <Row key={name} name={name} value={value} />
        ))}
    </View>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Text role="heading" style={styles.heading}>
    {text}
  </Text>
);

const Row = ({ name, value, fsClass }: { name: string; value: unknown; fsClass?: ReplayClass }) => (
  <View style={styles.row}>
    <Text style={styles.name}>{name}:</Text>
    <Text selectable style={styles.value} {...(fsClass && replayClass(fsClass))}>
      {String(value ?? '')}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  details: { marginTop: 20 },
  heading: { marginTop: 15, marginBottom: 5, fontSize: 18, fontWeight: 'bold' },
  row: {
    flexDirection: 'row',
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: Colors.lightGray4,
  },
  name: { width: '40%', color: Colors.gray6 },
  value: { flex: 1 },
});
