import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { AccessibilityInfo, Animated, Easing, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Dimensions } from './Dimensions';

interface Props {
  /** The number of pieces. */
  count?: number;
  /** Starts when mounted. Otherwise, call `start`. */
  autoStart?: boolean;
  /** Called at the start, even if the member wants less motion and sees no confetti. */
  onAnimationStart?: () => void;
  ref?: Ref<ConfettiHandle>;
}

export interface ConfettiHandle {
  start(): void;
}

const colors = [Colors.gold, Colors.blue, Colors.green, Colors.hotPink, Colors.purple, Colors.aqua];
const duration = 4500;
const { SCREEN_HEIGHT: height, SCREEN_WIDTH: width } = Dimensions;

/** A burst of confetti that rises from the lower edge and slowly falls. */
export function ConfettiCannon({ count = 120, autoStart = true, onAnimationStart, ref }: Props) {
  const [pieces, setPieces] = useState<Piece[]>([]);
  const time = useRef(new Animated.Value(0)).current;

  const start = async () => {
    onAnimationStart?.();
    if (await AccessibilityInfo.isReduceMotionEnabled()) return;
    setPieces(Array.from({ length: count }, makePiece));
    time.setValue(0);
    Animated.timing(time, {
      toValue: 1,
      duration,
      easing: Easing.linear,
      useNativeDriver: true,
    }).start(({ finished }) => finished && setPieces([]));
  };
  useImperativeHandle(ref, () => ({ start }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: starts once, on mount
  useEffect(() => {
    if (autoStart) start();
    return () => time.stopAnimation();
  }, []);

  return (
    <View style={[StyleSheet.absoluteFill, styles.sky]} aria-hidden>
      {pieces.map((piece) => (
        <Animated.View key={piece.id} style={[styles.piece, piece.look, flight(piece, time)]} />
      ))}
    </View>
  );
}

type Piece = ReturnType<typeof makePiece>;

function makePiece(_: unknown, id: number) {
  const size = 6 + Math.random() * 6;
  return {
    id,
    look: { width: size, height: size * 1.6, backgroundColor: colors[id % colors.length] },
    /** The distances to the side and up, in points. */
    sideways: (Math.random() - 0.5) * width * 1.5,
    up: height * (0.25 + Math.random() * 0.7),
    weight: 0.8 + Math.random() * 0.7,
    turns: 2 + Math.random() * 4,
  };
}

const steps = [0, 0.06, 0.12, 0.18, 0.26, 0.4, 0.6, 0.8, 1];

/** Pieces rise fast and fall slowly. */
function flight({ sideways, up, weight, turns }: Piece, time: Animated.Value) {
  const along = (path: (t: number) => number) =>
    time.interpolate({ inputRange: steps, outputRange: steps.map(path) });
  const easeOut = (t: number) => 1 - (1 - t) ** 4;
  return {
    opacity: along((t) => (t < 0.8 ? 1 : 0)),
    transform: [
      { translateX: along((t) => sideways * easeOut(t)) },
      {
        translateY: along((t) => -up * easeOut(Math.min(t * 2.5, 1)) + height * weight * t ** 1.6),
      },
      {
        rotate: time.interpolate({
          inputRange: [0, 1],
          outputRange: ['0deg', `${turns * 360}deg`],
        }),
      },
      {
        rotateX: time.interpolate({
          inputRange: [0, 1],
          outputRange: ['0deg', `${turns * 720}deg`],
        }),
      },
    ],
  };
}

const styles = StyleSheet.create({
  sky: { overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', bottom: -20, left: '50%' },
});
