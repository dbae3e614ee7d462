import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { useViewed } from '../../lib/tracking/useViewed';
import { performance } from '../../platform/performance';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { LoadingDots } from '../../ui/LoadingDots';
import { Text } from '../../ui/Text';
import { FadeIn } from './FadeIn';
import type { StepProps } from './finishStep';
import { SetupStep } from './SetupStep';
import { useAnswer } from './useAnswer';

const choices = [
  { gender: 'female', icon: 'gender_female', label: 'Female' },
  { gender: 'male', icon: 'gender_male', label: 'Male' },
] as const;

/** The setup step that asks for the member's gender. */
export function GenderPicker(props: StepProps) {
  const [pressed, setPressed] = useState('');
  const { isSaving, save } = useAnswer(props, { wait: 1500 });
  useViewed('gender_question_impression');

  const choose = async (gender: string) => {
    if (isSaving) return;
    setPressed(gender);
    Lib.Event.track('onboarding_gender_selected_complete');
    const trace = performance.startTrace('gender_selection');
    trace.putMetric('errors', 0);
    const isSaved = await save({ gender });
    if (!isSaved) trace.incrementMetric('errors', 1);
    trace.stop();
    if (isSaved) prepareWhatFollows();
  };

  const current = isSaving ? pressed : Lib.Member.current.gender;
  return (
    <SetupStep title="YOUR GENDER" testID="GenderPicker">
      <View style={styles.choices} role="radiogroup" aria-label="Your gender">
        {choices.map(({ gender, icon, label }) => {
          const isOther = Boolean(current) && gender !== current;
          const color = Theme.text();
          return (
            <Pressable
              key={gender}
              role="radio"
              aria-checked={gender === current}
              aria-label={label}
              style={isOther && styles.other}
              onPress={() => choose(gender)}
            >
              <SVG name={icon} fills={color} size={0.45 * Dimensions.SCREEN_WIDTH} />
              <Text style={[styles.label, { color }]}>{label}</Text>
            </Pressable>
          );
        })}
      </View>
      <FadeIn isShown={isSaving}>
        {isSaving && (
          <LoadingDots prepend="Saving" style={[styles.saving, { color: Theme.contrastColor() }]} />
        )}
      </FadeIn>
    </SetupStep>
  );
}

/** Updates the theme and loads the first video, because both depend on the gender. */
function prepareWhatFollows() {
  Theme.set();
  if (Lib.DozovErirManager.init()) Lib.DozovErirManager.cacheNextSequence(true);
}

const styles = StyleSheet.create({
  choices: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginVertical: 30,
  },
  other: { opacity: 0.4 },
  label: { marginTop: 10, fontSize: 24, fontWeight: 'bold', textAlign: 'center' },
  saving: { fontSize: 24, fontWeight: 'bold' },
});
