import { View } from 'react-native';
import type { AnswerInputProps } from './answerInput';
import { ChoiceRow } from './ChoiceRow';

export const SingleSelect = ({ options, chosen, onChange }: AnswerInputProps) => (
  <View role="radiogroup">
    {options.map((option) => (
      <ChoiceRow
        key={option.id}
        role="radio"
        label={option.answer}
        isChosen={chosen.includes(option)}
        onPress={() => onChange([option])}
      />
    ))}
  </View>
);
