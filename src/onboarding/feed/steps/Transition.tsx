import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Assets } from '../../../account/Assets';
import { Colors } from '../../../account/Colors';
import { Lib } from '../../../lib/Lib';
import { Button } from '../../../ui/Button';
import { Image } from '../../../ui/Image';
import { Ion } from '../../../ui/icons/Ion';
import { ModalCard } from '../../../ui/ModalCard';
import { Text } from '../../../ui/Text';
import type { GuideStep } from './Guide';

interface Props {
  fromStep: GuideStep;
  toStep: GuideStep;
}

/** Congratulates the member on a step, and leads to the next one. */
export function Transition({ fromStep, toStep }: Props) {
  const track = (event: 'open' | 'close' | 'complete') =>
    Lib.Event.track(`transition_${event}`, { from: fromStep.title, to: toStep.title });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, on mount
  useEffect(() => track('open'), []);
  const close = () => {
    Lib.Modals.close();
    track('close');
  };
  const openNextStep = () => {
    Lib.Modals.close();
    Lib.Router.goto(toStep.goto);
    track('complete');
  };

  return (
    <ModalCard
      closeTestID="Close Transition Button"
      testID="Transition"
      onClose={() => track('close')}
      style={styles.card}
    >
      <View style={styles.praise}>
        <Ion name="ios-checkmark-outline" size={50} color="white" />
        <Text role="heading" style={[styles.title, styles.pale]}>
          {fromStep.transition_out_title}!
        </Text>
        <Text style={styles.pale}>{fromStep.transition_out_subtitle}.</Text>
      </View>
      <Ion name="md-arrow-forward" size={30} color={Colors.green} />
      <Text style={styles.next}>NEXT STEP</Text>
      <Text role="heading" style={styles.title}>
        {toStep.title}
      </Text>
      <Text style={styles.text}>{toStep.transition_in}</Text>
      <Image
        source={{ uri: toStep.image ? Assets.img(toStep.image) : Lib.Prize.image() }}
        resizeMode="contain"
        style={styles.picture}
      />
      <Button
        text={toStep.call2action}
        buttonType="blue"
        style={styles.button}
        onPress={openNextStep}
      />
      <Text role="link" style={styles.later} onPress={close}>
        Maybe Later
      </Text>
    </ModalCard>
  );
}

const styles = StyleSheet.create({
  card: { rowGap: 8, paddingHorizontal: 0, overflow: 'hidden' },
  praise: {
    alignSelf: 'stretch',
    alignItems: 'center',
    padding: 20,
    backgroundColor: Colors.readableBackground(Colors.green3),
  },
  pale: { color: 'white', textAlign: 'center' },
  title: { fontSize: 22, lineHeight: 28, fontWeight: 'bold', textAlign: 'center' },
  next: { color: Colors.gray6, fontSize: 12, fontWeight: 'bold' },
  text: { paddingHorizontal: 20, lineHeight: 20, textAlign: 'center' },
  picture: { width: 150, height: 150 },
  button: { width: 250, marginTop: 0 },
  later: { paddingVertical: 12, color: Colors.gray6, textDecorationLine: 'underline' },
});
