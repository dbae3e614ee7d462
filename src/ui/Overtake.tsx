/*
 * Stretches a component over the screen on a coloured ground.
 */
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Live } from '../lib/rendering/useLive';
import { Dimensions } from './Dimensions';

interface Props {
  component: ReactElement;
  overlayStyle: StyleProp<ViewStyle>;
}

/** The frame of a component that covers the whole screen. */
export function Overtake({ component, overlayStyle }: Props) {
  // The caller's style comes last, so its colour replaces the frame's default black at 80%.
  return (
    <View style={[styles.frame, overlayStyle]}>
      <Live>{component}</Live>
    </View>
  );
}

/**
 * The width is read once, when the module loads.
 */
const styles = StyleSheet.create({
  frame: { flexGrow: 1, width: Dimensions.SCREEN_WIDTH, backgroundColor: 'rgba(0,0,0,0.8)' },
});
