import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Dimensions } from '../../ui/Dimensions';
import { ProgressBar } from '../../ui/ProgressBar';
import { ProgressCircle } from '../../ui/ProgressCircle';
import { Text } from '../../ui/Text';

interface Props {
  title?: string;
  type?: 'bar' | 'circle';
  percent: number;
  image?: string;
  fillColor?: string;
  onPress?: () => void;
  testID?: string;
}

export const ToolbarProgress = memo(function ToolbarProgress(props: Props) {
  const {
    title = 'PROGRESS',
    type = 'bar',
    percent,
    image = '',
    testID = 'ToolbarProgress',
  } = props;
  const { offWhite2, contrastColor } = Colors;
  const fillColor = props.fillColor ?? contrastColor(true);
  const press = () => {
    Lib.Event.track('toolbar_5k_pressed');
    props.onPress?.();
  };

  return (
    <Pressable testID={testID} role="button" aria-label={`${title} ${percent}%`} onPress={press}>
      {type === 'circle' ? (
        <ProgressCircle
          size={50}
          rimColor={offWhite2}
          barColor={[fillColor]}
          barWidth={5}
          value={percent}
          maxValue={100}
          image={image}
        />
      ) : (
        <>
          <Text style={[styles.title, { color: offWhite2 }]}>{title}</Text>
          <ProgressBar
            percent={percent}
            backgroundColor="rgba(255, 255, 255, 0.25)"
            fillColor={fillColor}
            style={[styles.bar, { borderColor: offWhite2 }]}
          />
        </>
      )}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  title: { fontSize: 10, fontWeight: 'bold' },
  bar: { height: 15, width: Dimensions.SCREEN_WIDTH / 4 - 20 },
});
