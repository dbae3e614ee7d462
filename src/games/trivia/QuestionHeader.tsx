import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { replayClass } from '../../platform/sessionReplay';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import type { TriviaQuestionRecord } from './records';
import { TriviaAnswerIndicator } from './TriviaAnswerIndicator';
import { TriviaProgress } from './TriviaProgress';
import type { Quiz } from './useQuiz';

interface Props {
  quiz: Quiz;
  /** The text to show instead of the question. */
  text?: string;
  /** The content below the question. */
  children?: ReactNode;
}

/** The progress of the game, the current question, and whether its answer was right. */
export function QuestionHeader({ quiz, text = quiz.question.body ?? '', children }: Props) {
  const { index, count, progress, chosen } = quiz;
  return (
    <View style={styles.header}>
      <TriviaProgress question_count={count} current={index} progress={progress} />
      <View style={styles.container}>
        <Text role="heading" style={[styles.question, text.length > 100 && styles.long]}>
          {text}
        </Text>
      </View>
      {children}
      {chosen && <TriviaAnswerIndicator correct={chosen.correct === true} />}
    </View>
  );
}

/** The same header with a picture and the author of the question. */
export const PicturedHeader = (props: Omit<Props, 'children'>) => (
  <View style={styles.pictured}>
    <Image
      source={{ uri: Assets.img('trivia/bg-question-g.jpg') }}
      style={StyleSheet.absoluteFill}
    />
    <QuestionHeader {...props}>
      <Author question={props.quiz.question} />
    </QuestionHeader>
  </View>
);

const Author = ({ question: { member } }: { question: TriviaQuestionRecord }) =>
  member?.name ? (
    <Text style={styles.author}>
      by{' '}
      <Text style={styles.author} {...replayClass('fs-mask')}>
        {member.name}
      </Text>
    </Text>
  ) : null;

const styles = StyleSheet.create({
  pictured: { alignSelf: 'stretch', backgroundColor: Colors.triviaPurple },
  header: {
    alignSelf: 'stretch',
    height: 250,
    paddingHorizontal: 15,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  container: { height: 150, justifyContent: 'center' },
  question: {
    color: Colors.offWhite,
    fontSize: 24,
    fontWeight: 'bold',
    lineHeight: 29,
    textAlign: 'center',
  },
  // Questions of members may be long.
  long: { fontSize: 17, lineHeight: 21 },
  author: {
    marginTop: 'auto',
    paddingBottom: 8,
    color: Colors.offWhite,
    fontSize: 12,
    textAlign: 'right',
  },
});
