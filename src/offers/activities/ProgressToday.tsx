import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { formatNumber } from '../../lib/records/points';
import { Dimensions } from '../../ui/Dimensions';
import { LoadingDots } from '../../ui/LoadingDots';
import { ProgressBar } from '../../ui/ProgressBar';
import { Text } from '../../ui/Text';
import { usageToday } from '../usageToday';
import { useChecking } from './useChecking';

const usageNews = [
  'AppUsage.added',
  'Orbexa.Install.usage.updated',
  'OrbexaNetwork.getInstalledApps.complete',
] as const;

/** How long an app was used today, or for its challenge, compared with the required time. */
export function ProgressToday({ installedApp }: { installedApp: InstalledApp }) {
  const isChecking = useChecking(usageNews, 1500);
  const challenge = Lib.Orbexa.Challenge.getExtendedUsage(installedApp.bundle);
  const { seconds, target, percent } = usageToday(installedApp, challenge);
  const timeText = Lib.Orbexa.Network.targetSessionDurationString;
  return (
    <View style={styles.column}>
      <View style={styles.header}>
        <Text style={[styles.title, { color: Theme.text() }]}>
          {challenge?.challenge_title ?? 'Used Today'}
        </Text>
        <Text style={[styles.time, { color: Theme.text() }]}>
          {timeText(Math.min(seconds, target))} / {timeText(target)}
        </Text>
      </View>
      <ProgressBar
        percent={percent}
        backgroundColor={Theme.track()}
        fillColor={Colors.contrastColor(true)}
        style={styles.bar}
      />
      <View style={styles.footer}>
        {isChecking ? (
          <LoadingDots
            prepend="Checking App Usage"
            style={[styles.note, { color: Theme.text('sub') }]}
          />
        ) : (
          Lib.Member.isDeveloper() && <DevUsage app={installedApp} />
        )}
      </View>
    </View>
  );
}

function DevUsage({ app }: { app: InstalledApp }) {
  const onServer = formatNumber(app.total_usage ?? 0);
  const onPhone = formatNumber(Lib.Orbexa.Install.total_usage[app.bundle ?? ''] ?? 0);
  const isReported = !Lib.Orbexa.Usage.canToday(app.offer);
  return (
    <Text style={[styles.note, { color: Theme.text('sub') }]}>
      {`[DEV]  Server: ${onServer}  Device: ${onPhone}   Reported Today: ${isReported}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  column: { width: Dimensions.SCREEN_WIDTH - 60, marginTop: 10 },
  header: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  title: { flexShrink: 1, marginRight: 10, fontSize: 18, fontWeight: 'bold' },
  time: { fontSize: 16, fontVariant: ['tabular-nums'] },
  bar: { width: Dimensions.SCREEN_WIDTH - 60, height: 25 },
  footer: { height: 16, marginTop: 4 },
  note: { fontSize: 12 },
});
