import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import { Dimensions } from '../../ui/Dimensions';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'offer device': { confirmation_rate?: number };
  }
}

/**
 * Explains why some installs stop earning points, and shows how many of the member's installs were
 * approved.
 */
export function SponsorApproval() {
  const { data: device } = useServerData(['offer device'], () => Lib.Orbexa.Network.device());
  const rate = device?.confirmation_rate;
  return (
    <Page>
      <View style={styles.card}>
        <Text role="heading" style={styles.title}>
          Sponsor Approval
        </Text>
        <Text style={styles.text}>Average sponsor approval rate 70%</Text>
        {Boolean(rate) && (
          <Text style={[styles.text, styles.own]}>Your sponsor approval rate {rate}%</Text>
        )}
        <View style={styles.line} />
        <Text style={styles.text}>
          Thank you for using Kavari Rewards. We work everyday to add new sponsors to give you
          opportunities to earn points from new apps.
        </Text>
        <Text style={styles.text}>
          First, sponsors only approve for NEW customers so if you ever had an app installed they
          will usually not approve the app. If you haven’t installed before and the sponsors don’t
          approve it is usually related to other apps installed on your device interfering with our
          communication with the sponsor or missing device info which doesn’t allow the sponsor to
          ensure you are a first time player or user.
        </Text>
        <Text style={styles.text}>
          Regardless of the reason, if we don’t get approval we don’t receive payment for the
          install so we can’t share ongoing points. We do cover your Day 1-3 points as a thank you
          for trying this app and we turn off apps that confirm below 70%.
        </Text>
        <View style={styles.line} />
        <Text role="heading" style={styles.title}>
          Be Aware
        </Text>
        <Text style={styles.text}>
          We have seen sponsor approvals drop significantly due to certain keyboard, security,
          antivirus & cleaner apps.
        </Text>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: {
    width: Dimensions.SCREEN_WIDTH - 30,
    rowGap: 12,
    padding: 20,
    backgroundColor: 'white',
    borderRadius: 10,
  },
  title: { color: 'black', fontSize: 20, fontWeight: 'bold' },
  text: { fontSize: 15, lineHeight: 22 },
  own: { fontWeight: 'bold' },
  line: { height: 1, backgroundColor: Colors.offWhite2 },
});
