import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { Lib } from '../../../lib/Lib';
import { Ion } from '../../../ui/icons/Ion';
import { Text } from '../../../ui/Text';
import type { Onboarding2Step } from './onboarding2Steps';

interface Props {
  steps: readonly Onboarding2Step[];
  /** Called when a developer presses a step. */
  onChoose: (index: number) => void;
}

/** Shows a dot for each step. Pressing them opens the list of steps. */
export function Onboarding2Toolbar({ steps, onChoose }: Props) {
  const [isOpen, setOpen] = useState(false);
  const choose = (index: number) => {
    onChoose(index);
    setOpen(false);
  };
  return (
    <View style={styles.toolbar}>
      <Pressable
        role="button"
        aria-label="Steps"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={styles.dots}
      >
        <View style={styles.line} />
        {steps.map((step) => (
          <Dot key={step.label} step={step} size={20} />
        ))}
      </Pressable>
      {isOpen && (
        <View style={styles.list}>
          {steps.map((step, index) => (
            <Pressable
              key={step.label}
              disabled={!Lib.Member.isDeveloper()}
              onPress={() => choose(index)}
              style={styles.row}
            >
              <Dot step={step} size={30} />
              <Text style={styles.label}>{step.label}</Text>
            </Pressable>
          ))}
        </View>
      )}
    </View>
  );
}

function Dot({ step, size }: { step: Onboarding2Step; size: number }) {
  const isComplete = step.isComplete();
  const color = isComplete ? Colors.green : step.icon === 'md-star' ? Colors.gold : '#ccc';
  return (
    <View
      style={[
        styles.dot,
        { width: size, height: size, borderRadius: size, backgroundColor: color },
      ]}
    >
      <Ion name={isComplete ? 'md-checkmark' : step.icon} size={size / 2 + 2} color="white" />
    </View>
  );
}

const styles = StyleSheet.create({
  toolbar: { backgroundColor: Colors.offWhite },
  dots: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 12,
    paddingHorizontal: 25,
  },
  line: {
    position: 'absolute',
    left: 25,
    right: 25,
    height: 1,
    backgroundColor: Colors.lightGray,
  },
  dot: { alignItems: 'center', justifyContent: 'center' },
  list: { paddingBottom: 10 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 15,
    paddingVertical: 6,
    paddingHorizontal: 20,
  },
  label: { fontSize: 16 },
});
