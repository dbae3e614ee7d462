import { StyleSheet } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Empty } from '../../ui/Empty';
import { Page } from '../../ui/Page';
import { useNeedsUsageAccess } from './useNeedsUsageAccess';

/** A screen that asks the member for usage access. */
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
