import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';

interface Props {
  /** The time for the whole game. */
  seconds: number;
  /** The clock pauses while the member reviews an answer. */
  isPaused: boolean;
  onTimeout: () => void;
}

/** The clock of a game, which only runs while the question is visible. */
export function TriviaCountdown({ seconds, isPaused, onTimeout }: Props) {
  const [left, setLeft] = useState(seconds);
  const latest = useRef(onTimeout);
  latest.current = onTimeout;
  const isUp = left < 1;
  const isRunning = useIsFocused() && (isUp || !isPaused);

  useEffect(() => {
    if (!isRunning) return;
    const tick = () => {
      if (Lib.Modals.visible() || handles.app_state === 'paused') return;
      if (isUp) latest.current();
      else setLeft((shown) => shown - 1);
    };
    // The zero is shown for a moment before the game ends.
    const timer = setInterval(tick, isUp ? 500 : 1000);
    return () => clearInterval(timer);
  }, [isRunning, isUp]);

  return (
    <View role="timer" aria-label={`${left} seconds left`} style={styles.clock}>
      <View style={[styles.marker, { left: way * (1 - left / seconds) }]}>
        <Text style={styles.seconds}>{left}</Text>
        <View style={styles.dot} />
      </View>
      <View style={styles.scale}>
        {[0, 20, 40, 60, 80, 100].map((percent) => (
          <View key={percent} style={[styles.tick, { left: `${percent}%` }]} />
        ))}
      </View>
    </View>
  );
}

const way = Dimensions.SCREEN_WIDTH - 70;

const styles = StyleSheet.create({
  clock: { height: 52, marginHorizontal: 5, justifyContent: 'flex-end' },
  marker: { position: 'absolute', top: 0, zIndex: 1, width: 30, alignItems: 'center' },
  seconds: { color: Colors.offWhite, fontSize: 16, fontWeight: 'bold', lineHeight: 20 },
  dot: {
    width: 15,
    height: 15,
    borderWidth: 3,
    borderColor: Colors.offWhite,
    borderRadius: 8,
    backgroundColor: Colors.blue,
  },
  scale: {
    width: way,
    height: 10,
    marginLeft: 15,
    marginBottom: 10,
    borderBottomWidth: 1,
    borderColor: Colors.offWhite,
  },
  tick: { position: 'absolute', bottom: 0, width: 1, height: 6, backgroundColor: Colors.offWhite },
});
