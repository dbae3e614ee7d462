import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { toPoints } from '../../../lib/records/points';
import { Dimensions } from '../../../ui/Dimensions';
import { ProgressBar } from '../../../ui/ProgressBar';
import { Text } from '../../../ui/Text';
import { SurveyQA } from '../questions/SurveyQA';
import type { AnswerOptionRecord, PlayerSurveyRecord } from '../SurveysService';

interface Props {
  survey: PlayerSurveyRecord;
  isSaving: boolean;
  onAnswer: (chosen: AnswerOptionRecord[]) => void;
}

/** Shows the progress of the running survey and its current question. */
export function OpenSurvey({ survey, ...answering }: Props) {
  const { question, survey_qa } = survey;
  const sheet = useRef<ScrollView>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new question starts at its top
  useEffect(() => sheet.current?.scrollTo({ y: 0, animated: false }), [question?.id]);
  return (
    <ScrollView ref={sheet} style={styles.paper} contentContainerStyle={styles.sheet}>
      <Progress survey={survey} />
      <SurveyQA
        // Only the feed pays for single questions.
        question={{ ...question, points: null }}
        options={survey_qa ?? []}
        textAlign="left"
        {...answering}
      />
    </ScrollView>
  );
}

function Progress({ survey: { question_index, survey } }: { survey: PlayerSurveyRecord }) {
  const answered = Math.max(toPoints(question_index) - 1, 0);
  const all = toPoints(survey?.max_questions);
  return (
    <View style={styles.progress}>
      <ProgressBar percent={all && (answered / all) * 100} style={styles.bar} />
      <Text style={styles.count}>{`${answered} / ${all}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  paper: { flex: 1, backgroundColor: Colors.offWhite },
  sheet: { alignItems: 'center', paddingTop: 15, paddingBottom: 40 },
  // The same width as the question below.
  progress: {
    width: Dimensions.SCREEN_WIDTH - 100,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 10,
    marginBottom: 25,
  },
  bar: { flex: 1, width: 'auto', height: 20, marginTop: 0 },
  count: { color: Colors.darkGray },
});
