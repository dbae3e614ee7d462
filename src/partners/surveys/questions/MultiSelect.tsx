import { StyleSheet, View } from 'react-native';
import { AwesomeButton } from '../../../ui/AwesomeButton';
import { Dimensions } from '../../../ui/Dimensions';
import type { AnswerOptionRecord } from '../SurveysService';
import { surveyButtonColor } from '../surveyButtonColor';
import type { AnswerInputProps } from './answerInput';
import { ChoiceRow } from './ChoiceRow';

interface Props extends AnswerInputProps {
  /** Shows toggle buttons instead of checkboxes. */
  asChips?: boolean;
}

export function MultiSelect({ options, chosen, onChange, asChips = false }: Props) {
  const toggle = (option: AnswerOptionRecord) =>
    onChange(options.filter((other) => chosen.includes(other) !== (other === option)));
  return (
    <View style={asChips && styles.chips}>
      {options.map((option) => {
        const isChosen = chosen.includes(option);
        return asChips ? (
          <AwesomeButton
            key={option.id}
            text={option.answer}
            theme={isChosen ? 'gold' : 'chip'}
            colorOf={surveyButtonColor}
            isSelected={isChosen}
            textStyle={styles.chip}
            borderRadius={20}
            style={styles.chipSize}
            onPress={() => toggle(option)}
          />
        ) : (
          <ChoiceRow
            key={option.id}
            role="checkbox"
            label={option.answer}
            isChosen={isChosen}
            onPress={() => toggle(option)}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 10 },
  // On small phones, two of them just fit side by side.
  chipSize: { width: Math.min(130, (Dimensions.SCREEN_WIDTH - 110) / 2), height: 45 },
  chip: { fontSize: 14 },
});
