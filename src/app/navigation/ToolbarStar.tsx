import { useRef } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { TestMode } from '../../lib/TestMode';
import { useTrigger } from '../../lib/useTrigger';
import { SVG } from '../../ui/icons/SVG';
import { useTopmost } from './useTopmost';

interface Props {
  onPress: () => void;
  onLongPress?: () => void;
}

/** The star beside the points: it turns when points come in. */
export function ToolbarStar({ onPress, onLongPress }: Props) {
  const turn = useRef(new Animated.Value(0)).current;
  const star = useRef({
    spin: () =>
      Animated.timing(turn, { toValue: 360, useNativeDriver: true }).start(() => turn.setValue(0)),
  }).current;
  useTopmost('toolbarStar', star);

  useTrigger(['Navigator.back', 'Navigator.home'], () => {
    if (!Lib.Member.isSettingUp()) return;
    handles.pointsMenuOpen = undefined;
    handles.devMenuOpen = undefined;
  });

  const press = () => {
    Lib.Event.track('toolbar_star_pressed');
    onPress();
  };
  const rotate = turn.interpolate({ inputRange: [0, 360], outputRange: ['0deg', '360deg'] });

  return (
    <View testID="ToolbarStar">
      <Pressable
        testID="ToolbarStar Star"
        role="button"
        aria-label={Lib.Member.isDeveloper() ? 'Developer menu' : 'Daily points'}
        hitSlop={8}
        onPress={press}
        onLongPress={onLongPress}
      >
        <Animated.View style={{ transform: [{ rotate }] }}>
          <SVG name="star" size={30} />
        </Animated.View>
        {Lib.Member.isDeveloper() && (
          <View style={[styles.pill, { backgroundColor: Lib.Colors.green }]}>
            <Text style={styles.pillText}>{TestMode.testing ? 'DETOX' : 'DEV'}</Text>
          </View>
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { position: 'absolute', left: -6, bottom: -3, borderRadius: 6, paddingHorizontal: 3 },
  pillText: { color: '#fff', fontSize: 10, fontWeight: 'bold' },
});
