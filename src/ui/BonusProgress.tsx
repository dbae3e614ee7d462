import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import type { BonusRecord } from '../rewards/records';
import { Dimensions } from './Dimensions';
import { ProgressBar } from './ProgressBar';
import { StepProgress } from './StepProgress';

interface Props {
  /** The known fields show until the bonus is loaded by its ID. Give each bonus its own `key`. */
  bonus: BonusRecord & { id: number | string };
  width?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Shows how many events of a bonus are done. A bonus with a single event shows nothing. */
export function BonusProgress({
  bonus,
  width = Dimensions.SCREEN_WIDTH - 80,
  containerStyle = { marginBottom: 20 },
}: Props) {
  const [loaded, setLoaded] = useState<BonusRecord>(bonus);

  // biome-ignore lint/correctness/useExhaustiveDependencies: loads once, on mount
  useEffect(() => {
    Lib.Bonus.find(bonus.id).then((answer) => answer && setLoaded(answer));
  }, []);

  const { event_count: count = 0, event_counter: done = 0 } = loaded;
  if (count <= 1) return <View />;
  if (count > 5) {
    return (
      <View style={containerStyle}>
        <ProgressBar
          percent={(done / count) * 100}
          backgroundColor={Colors.gpGray}
          fillColor={Colors.getGold()}
          style={{ width, height: 25 }}
        />
      </View>
    );
  }
  return (
    <View style={containerStyle}>
      <StepProgress
        steps={Array.from({ length: count }, () => ({}))}
        completed={Array.from({ length: done })}
        width={width - 40}
      />
    </View>
  );
}
