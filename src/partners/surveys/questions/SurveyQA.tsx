import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { formatNumber } from '../../../lib/records/points';
import { AwesomeButton } from '../../../ui/AwesomeButton';
import { Dimensions } from '../../../ui/Dimensions';
import { SettlingView } from '../../../ui/SettlingView';
import { Text } from '../../../ui/Text';
import type { AnswerOptionRecord, QuestionRecord } from '../SurveysService';
import { surveyButtonColor } from '../surveyButtonColor';
import { MultiSelect } from './MultiSelect';
import { OMSlider } from './OMSlider';
import { SingleSelect } from './SingleSelect';
import { Stars } from './Stars';

interface Props {
  question: QuestionRecord;
  options: readonly AnswerOptionRecord[];
  /** Called with at least one answer, in the order of the options. */
  onAnswer: (chosen: AnswerOptionRecord[]) => void;
  /** True while the answer is being saved. */
  isSaving: boolean;
  onSkip?: () => void;
  submitText?: string;
  /** The alignment of the question's text. */
  textAlign?: 'left' | 'center';
}

/** Shows a question with the input for its type. The next question replaces it. */
export function SurveyQA(props: Props) {
  const opacity = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 1000, useNativeDriver: true }).start();
  }, [opacity]);
  return (
    <Animated.View style={{ opacity }}>
      <SettlingView key={props.question.id} style={styles.block}>
        <Question {...props} />
      </SettlingView>
    </Animated.View>
  );
}

function Question({
  question: { text, points },
  options,
  onAnswer,
  isSaving,
  onSkip,
  submitText = 'Next',
  textAlign = 'center',
}: Props) {
  const [last, setChosen] = useState<AnswerOptionRecord[]>([]);
  // If the same question is asked again, earlier choices must not count.
  const chosen = last.filter((option) => options.includes(option));
  const input = { options, chosen, onChange: setChosen };
  const type = options[0]?.answer_type;
  const answerAtOnce = (option: AnswerOptionRecord) => {
    setChosen([option]);
    onAnswer([option]);
  };
  return (
    <>
      {Boolean(points) && (
        <View style={[styles.pill, { backgroundColor: Colors.getGold() }]}>
          <Text style={styles.points}>{formatNumber(points ?? 0)}</Text>
        </View>
      )}
      <Text style={[styles.caption, { textAlign }]}>GET POINTS FOR ANSWERS</Text>
      <Text role="heading" style={[styles.title, { textAlign }]}>
        {text}
      </Text>
      <View style={styles.answers}>
        {type === 'radio' && <SingleSelect {...input} />}
        {type === 'checkbox' && <MultiSelect {...input} />}
        {type === 'chips' && <MultiSelect {...input} asChips />}
        {type === 'stars' && <Stars {...input} />}
        {type === 'slider' && <OMSlider {...input} />}
        {type === 'buttons' &&
          options.map((option) => (
            <AwesomeButton
              key={option.id}
              text={option.answer}
              colorOf={surveyButtonColor}
              loading={isSaving && chosen.includes(option)}
              onPress={() => answerAtOnce(option)}
              style={styles.button}
            />
          ))}
      </View>
      {type !== 'buttons' && (
        <AwesomeButton
          text={submitText}
          colorOf={surveyButtonColor}
          disabled={!chosen.length}
          loading={isSaving && chosen.length > 0}
          onPress={() => onAnswer(chosen)}
          style={styles.button}
        />
      )}
      {onSkip && options[0]?.skippable && (
        <Text role="button" style={[styles.skip, isSaving && styles.busy]} onPress={onSkip}>
          SKIP
        </Text>
      )}
    </>
  );
}

const width = Dimensions.SCREEN_WIDTH - 100;

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  // Half of the pill sticks out above the card.
  pill: {
    width: 138,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: -20,
    marginBottom: 20,
    borderRadius: 20,
  },
  points: { color: Colors.brown, fontSize: 26, fontWeight: 'bold' },
  caption: { width, color: Colors.gray6, fontSize: 14 },
  title: {
    width,
    marginTop: 3,
    marginBottom: 25,
    color: Colors.gray,
    fontSize: 20,
    lineHeight: 26,
    fontWeight: 'bold',
  },
  answers: { width, marginBottom: 20 },
  button: { width },
  skip: {
    padding: 12,
    color: Colors.gray6,
    textAlign: 'center',
    textDecorationLine: 'underline',
  },
  busy: { opacity: 0.4 },
});
