import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { pluralize } from '../../../lib/records/pluralize';
import { FontAwesome } from '../../../ui/icons/FontAwesome';
import type { AnswerInputProps } from './answerInput';

const numbers = [1, 2, 3, 4, 5];

/**
 * The first option stands for no stars. If a question has only five options, five stars choose the last one.
 */
export function Stars({ options, onChange }: AnswerInputProps) {
  const [count, setCount] = useState(0);
  const choose = (number: number) => {
    setCount(number);
    onChange(options.slice(0, number + 1).slice(-1));
  };
  return (
    <View role="radiogroup" style={styles.row}>
      {numbers.map((number) => (
        <Pressable
          key={number}
          role="radio"
          aria-checked={number === count}
          aria-label={pluralize(number, 'star')}
          onPress={() => choose(number)}
          style={styles.star}
        >
          <FontAwesome
            name={number <= count ? 'star' : 'star-o'}
            size={40}
            color={number <= count ? Colors.getGold() : Colors.mediumGray}
          />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  star: { padding: 6 },
});
