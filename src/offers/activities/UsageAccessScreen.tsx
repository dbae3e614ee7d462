import { StyleSheet } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Empty } from '../../ui/Empty';
import { Page } from '../../ui/Page';
import { useNeedsUsageAccess } from './useNeedsUsageAccess';

/** Asks for access to the use of apps, on a screen of its own, until it is given. */
export function UsageAccessScreen() {
  useNeedsUsageAccess();
  return (
    <Page style={styles.page}>
      {Lib.AppUsage.permitted ? (
        <Empty icon="pika|check" message="All set! Your apps earn points when you use them." />
      ) : (
        <Lib.RequestUsageStatsPermissions />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({ page: { justifyContent: 'center' } });
