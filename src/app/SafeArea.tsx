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

// A browser has no bars, and would say so only after a first, empty drawing.
const { width, height } = Dimensions.get('window');
const metrics = initialWindowMetrics ?? { frame: { x: 0, y: 0, width, height }, insets: none };

/** Keeps the app clear of the phone's own bars and keyboard, so that no screen has to care. */
export function SafeArea({ children }: PropsWithChildren) {
  const keyboardHeight = useKeyboardHeight();
  // On an iPhone each scrolling page makes room for the keyboard itself.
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
