import { useEffect, useRef } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Ion } from '../../ui/icons/Ion';

/** A tab that rises at the bottom right and replays the video. */
export function ReplayTab({ onPress }: { onPress: () => void }) {
  const top = useRef(new Animated.Value(rise)).current;
  useEffect(() => {
    Animated.spring(top, { toValue: 0, stiffness: 150, useNativeDriver: true }).start();
  }, [top]);

  return (
    <Animated.View style={[styles.tab, { transform: [{ translateY: top }] }]}>
      <Pressable role="button" aria-label="Replay" style={styles.button} onPress={onPress}>
        <Ion name="refresh" size={28} color="white" />
      </Pressable>
    </Animated.View>
  );
}

const rise = 50;

const styles = StyleSheet.create({
  // The lower half is hidden below the edge. It fills the gap when the tab bounces too high.
  tab: {
    position: 'absolute',
    right: 0,
    bottom: -50,
    width: 50,
    height: 100,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Colors.darkGray,
  },
  button: { height: 50, alignItems: 'center', justifyContent: 'center' },
});
