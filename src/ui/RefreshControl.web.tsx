/*
 * Wraps the content of a list in a view and lays a round button over its lower left corner. The
 * list hands its content over as `children`, and a press on the button calls `onRefresh`. While
 * `refreshing` is true, the button is disabled and its icon turns, so the parent has to set it
 * back to false before another press counts.
 */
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
  /** The list passes its content and its style. */
  children?: ReactNode;
  /**
   * Applied after the container's own style, so a `flexGrow` or `flexShrink` from the list wins.
   */
  style?: StyleProp<ViewStyle>;
}

/** A small button at the lower left corner of a list, because a mouse can't pull to refresh. */
export const RefreshControl = ({ refreshing, onRefresh, tintColor, children, style }: Props) => (
  <View style={[styles.container, style]}>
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

/**
 * The button is positioned absolutely, so it takes no space from the content. Linear timing keeps
 * the turns even where one ends and the next begins.
 */
const styles = StyleSheet.create({
  container: { flexGrow: 1, flexShrink: 1 },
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
