import type { ReactNode } from 'react';
import {
  type RefreshControlProps,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../account/Colors';
import { Ion } from './icons/Ion';

interface Props extends RefreshControlProps {
  /** The list and its style, which the list itself hands over. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A mouse cannot pull a list down: a small button at its lower left corner does the same. */
export const RefreshControl = ({ refreshing, onRefresh, tintColor, children, style }: Props) => (
  <View style={[styles.place, style]}>
    {children}
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Refresh"
      disabled={refreshing}
      onPress={onRefresh}
      style={styles.button}
    >
      <View style={refreshing && styles.turning}>
        <Ion
          name="md-refresh"
          size={14}
          color={typeof tintColor === 'string' ? tintColor : Colors.gray6}
        />
      </View>
    </TouchableOpacity>
  </View>
);

const styles = StyleSheet.create({
  place: { flexGrow: 1, flexShrink: 1 },
  button: {
    position: 'absolute',
    left: 2,
    bottom: 2,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.92)',
    borderRadius: 12,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
  turning: {
    animationKeyframes: { to: { transform: 'rotate(360deg)' } },
    animationDuration: '0.8s',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as ViewStyle,
});
