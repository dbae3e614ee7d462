import type { PropsWithChildren } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaInsetsContext,
  SafeAreaProvider,
  SafeAreaView,
} from 'react-native-safe-area-context';
import { platformName } from '../platform/platformName';
import { useKeyboardHeight } from '../ui/useKeyboardHeight';

const none = { top: 0, right: 0, bottom: 0, left: 0 };

// Browsers have no system bars, but would report that only after a first, empty render.
const { width, height } = Dimensions.get('window');
const metrics = initialWindowMetrics ?? { frame: { x: 0, y: 0, width, height }, insets: none };

/** Keeps all screens clear of the phone's system bars and keyboard. */
export function SafeArea({ children }: PropsWithChildren) {
  const keyboardHeight = useKeyboardHeight();
  // On iPhones, each scrolling page makes room for the keyboard itself.
  const paddingBottom = platformName === 'android' ? keyboardHeight : 0;
  return (
    <SafeAreaProvider initialMetrics={metrics}>
      <SafeAreaView style={styles.phone}>
        <View style={[styles.app, { paddingBottom }]}>
          <SafeAreaInsetsContext value={none}>{children}</SafeAreaInsetsContext>
        </View>
      </SafeAreaView>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  phone: { flex: 1, backgroundColor: '#000' },
  app: { flex: 1 },
});
