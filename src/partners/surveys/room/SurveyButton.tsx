import { ActivityIndicator, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { Assets } from '../../../account/Assets';
import { Colors } from '../../../account/Colors';
import { Theme } from '../../../account/Theme';
import { formatNumber, toPoints } from '../../../lib/records/points';
import { AwesomeButton } from '../../../ui/AwesomeButton';
import { Dimensions } from '../../../ui/Dimensions';
import { Image } from '../../../ui/Image';
import { FontAwesome } from '../../../ui/icons/FontAwesome';
import { ProgressBar } from '../../../ui/ProgressBar';
import { Skeleton } from '../../../ui/Skeleton';
import { Text } from '../../../ui/Text';
import { type PlayerSurveyRecord, SurveysService } from '../SurveysService';
import { surveyButtonColor } from '../surveyButtonColor';

interface Props {
  survey: PlayerSurveyRecord;
  /** True while the survey's first question loads. */
  isOpening: boolean;
  onSelect: (survey: PlayerSurveyRecord) => void;
}

/** Shows a survey as a card with its points, progress and button. */
export function SurveyButton({ survey, isOpening, onSelect }: Props) {
  const { completed, player_id, question_index } = survey;
  const { name, points, max_questions, category } = survey.survey ?? {};
  const answered = toPoints(question_index) - 1;
  const pays = !completed && !SurveysService.isRetaken(survey);
  return (
    <View style={[styles.card, Theme.shadow()]}>
      <Image
        source={{ uri: Assets.surveyPicture(category) }}
        style={styles.picture}
        imageStyle={styles.rounded}
      />
      {pays ? (
        <Text style={styles.points}>{formatNumber(toPoints(points))} Points</Text>
      ) : (
        <View style={styles.noPoints} />
      )}
      <Text role="heading" style={styles.name} numberOfLines={2}>
        {name || 'Take survey!'}
      </Text>
      <Text style={styles.count}>{toPoints(max_questions)} Questions</Text>
      {completed ? (
        <Pressable
          role="button"
          aria-label={`Take ${name ?? 'the survey'} again`}
          onPress={() => onSelect(survey)}
          style={styles.completed}
        >
          {isOpening ? (
            <ActivityIndicator size={15} color={Colors.gold} />
          ) : (
            <FontAwesome name="star" size={15} color={Colors.gold} />
          )}
          <Text style={styles.done}>COMPLETED!</Text>
        </Pressable>
      ) : (
        <AwesomeButton
          text={isOpening ? 'Opening' : player_id ? 'Complete Survey' : 'Start Survey'}
          loading={isOpening}
          theme="tertiary"
          colorOf={surveyButtonColor}
          borderRadius={20}
          textStyle={styles.buttonText}
          testID={`option question ${name}`}
          containerStyle={styles.atBottom}
          style={styles.button}
          onPress={() => onSelect(survey)}
        />
      )}
      {!completed && answered > 0 && (
        <ProgressBar percent={(answered / toPoints(max_questions)) * 100} style={styles.progress} />
      )}
    </View>
  );
}

/** Placeholders for cards that are still loading. */
export const SurveyButtonsSkeleton = () => (
  <Skeleton style={surveyButtons}>
    <View style={styles.card} />
    <View style={styles.card} />
  </Skeleton>
);

/** The layout of the cards, two side by side. */
export const surveyButtons: ViewStyle = {
  width: Dimensions.SCREEN_WIDTH - 30,
  flexDirection: 'row',
  flexWrap: 'wrap',
  columnGap: 10,
  rowGap: 15,
};

const width = (Dimensions.SCREEN_WIDTH - 40) / 2;
const pictureHeight = Dimensions.SCREEN_HEIGHT / 6;

const styles = StyleSheet.create({
  card: {
    width,
    minHeight: pictureHeight + 140,
    alignItems: 'center',
    paddingBottom: 10,
    backgroundColor: Colors.offWhite,
    borderRadius: 12,
  },
  picture: { width: '100%', height: pictureHeight },
  rounded: { borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  // The badge overlaps the picture.
  points: {
    marginTop: -14,
    paddingVertical: 5,
    paddingHorizontal: 12,
    backgroundColor: Colors.gold,
    borderRadius: 14,
    overflow: 'hidden',
    color: Colors.brown,
    fontWeight: 'bold',
  },
  // Keeps the names of neighbouring cards aligned.
  noPoints: { height: 13 },
  name: {
    marginTop: 10,
    marginHorizontal: 8,
    fontSize: 16,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  count: { marginTop: 2, marginBottom: 8, color: Colors.gray6, fontSize: 12 },
  completed: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 10, padding: 12 },
  done: { color: Colors.darkened(Colors.gold), fontSize: 15, fontWeight: 'bold' },
  // Keeps the buttons of neighbouring cards aligned.
  atBottom: { marginTop: 'auto' },
  button: { width: width - 20, height: 40 },
  buttonText: { fontSize: 13 },
  progress: { width: '80%', height: 14 },
});
