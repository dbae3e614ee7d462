import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaInsetsContext,
  SafeAreaProvider,
  SafeAreaView,
} from 'react-native-safe-area-context';

const none = { top: 0, right: 0, bottom: 0, left: 0 };

/** Keeps the app clear of the phone's own bars, so that no screen has to care for them. */
export const SafeArea = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <SafeAreaView style={styles.app}>
      <SafeAreaInsetsContext value={none}>{children}</SafeAreaInsetsContext>
    </SafeAreaView>
  </SafeAreaProvider>
);

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: '#000' } });
