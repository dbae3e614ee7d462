import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { Lib } from '../../../lib/Lib';
import { Image } from '../../../ui/Image';
import { Ion } from '../../../ui/icons/Ion';
import { Text } from '../../../ui/Text';
import type { FeedStep } from './FeedStep';
import { StepSheet } from './StepSheet';

interface Props {
  step: FeedStep;
  /** The number of the step, counted from 1. */
  number: number;
  state: keyof typeof markers;
}

/** The background of white numbers and check marks. */
const green = Colors.readableBackground(Colors.green);

const markers = {
  pending: { backgroundColor: 'white', borderColor: Colors.lightGray },
  current: { backgroundColor: green, borderColor: green },
  done: { backgroundColor: green, borderColor: Colors.blue },
};

/** Shows a step in a list. Pressing it opens its details. */
export function StepRow({ step, number, state }: Props) {
  const { title, description, image, details } = step;
  const showDetails = () => {
    Lib.Event.track('onboarding_more_info', { step: title });
    Lib.Modals.component(
      <StepSheet step={step} note="Complete each step to unlock the next step." />,
    );
  };
  return (
    <Pressable
      role={details ? 'button' : undefined}
      aria-current={state === 'current' ? 'step' : undefined}
      disabled={!details}
      onPress={showDetails}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.marker, markers[state]]}>
        {state === 'done' ? (
          <Ion name="md-checkmark" size={24} color="white" />
        ) : (
          <Text style={[styles.number, state === 'current' && styles.currentNumber]}>{number}</Text>
        )}
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.description}>{description}</Text>
      </View>
      {image && <Image source={{ uri: image }} resizeMode="contain" style={styles.image} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 15,
    padding: 15,
    backgroundColor: Colors.offWhite,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lightGray,
  },
  pressed: { backgroundColor: Colors.offWhite2 },
  marker: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 7,
    borderRadius: 25,
  },
  number: { color: Colors.gray6, fontSize: 18, fontWeight: 'bold' },
  currentNumber: { color: 'white' },
  texts: { flex: 1 },
  title: { color: Colors.darkened(Colors.blue), fontSize: 18, fontWeight: 'bold' },
  description: { marginTop: 2, color: Colors.gray6, lineHeight: 19 },
  image: { width: 60, height: 50 },
});
