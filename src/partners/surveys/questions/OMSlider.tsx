import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { Slider } from '../../../platform/slider';
import { Text } from '../../../ui/Text';
import type { AnswerInputProps } from './answerInput';

/** Lets the member choose among options along a line. The answer counts when the thumb is released. */
export function OMSlider({ options, chosen, onChange }: AnswerInputProps) {
  const [position, setPosition] = useState(0);
  const end = (value: number) => {
    setPosition(value);
    onChange(options.slice(value, value + 1));
  };
  return (
    <View style={styles.container}>
      <Text style={[styles.chosen, !chosen.length && styles.hint]}>
        {chosen[0]?.answer ?? 'Slide to your answer'}
      </Text>
      <Slider
        label="Answer"
        value={position}
        maximum={options.length - 1}
        step={1}
        color={Colors.getGold()}
        trackColor={Colors.shadow3}
        onEnd={end}
        style={styles.slider}
      />
      <View style={styles.ends}>
        <Text style={styles.end}>{options[0]?.answer}</Text>
        <Text style={styles.end}>{options.at(-1)?.answer}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  chosen: { fontSize: 18, lineHeight: 24, fontWeight: 'bold' },
  // The hint is as high as the answer, so that nothing moves when it is replaced.
  hint: { color: Colors.gray6, fontSize: 14, fontWeight: 'normal' },
  slider: { width: 250, height: 60 },
  ends: { width: 270, flexDirection: 'row', justifyContent: 'space-between' },
  end: { color: Colors.gray6, fontSize: 14 },
});
