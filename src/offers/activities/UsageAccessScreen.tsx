import { StyleSheet } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Page } from '../../ui/Page';

/** Asks for access to the use of apps, on a screen of its own. */
export const UsageAccessScreen = () => (
  <Page style={styles.page}>
    <Lib.RequestUsageStatsPermissions />
  </Page>
);

const styles = StyleSheet.create({ page: { justifyContent: 'center' } });
