import { StyleSheet } from 'react-native';
import { Colors } from '../../../account/Colors';
import { Theme } from '../../../account/Theme';
import { formatNumber } from '../../../lib/records/points';
import { AwesomeButton } from '../../../ui/AwesomeButton';
import { FontAwesome } from '../../../ui/icons/FontAwesome';
import { Page } from '../../../ui/Page';
import { Text } from '../../../ui/Text';
import { type PlayerSurveyRecord, SurveysService } from '../SurveysService';
import { surveyButtonColor } from '../surveyButtonColor';

interface Props {
  survey: PlayerSurveyRecord;
  onBack: () => void;
}

/** Shows that a survey is completed, and the earned points. */
export const SurveyCompleted = ({ survey, onBack }: Props) => (
  <Page style={styles.page}>
    <FontAwesome name="star" size={90} color={Colors.gold} />
    <Text role="heading" style={[styles.title, { color: Theme.gold() }]}>
      COMPLETED!
    </Text>
    {!SurveysService.isRetaken(survey) && (
      <Text style={[styles.text, { color: Theme.text('sub') }]}>
        You earned{' '}
        <Text style={[styles.points, { color: Theme.gold() }]}>
          {formatNumber(survey.survey?.points || 500)} points
        </Text>
        {'\ntowards your next reward!'}
      </Text>
    )}
    <AwesomeButton
      text="Back to Surveys"
      theme="tertiary"
      colorOf={surveyButtonColor}
      containerStyle={styles.button}
      onPress={onBack}
    />
  </Page>
);

const styles = StyleSheet.create({
  page: { paddingTop: 100 },
  title: { fontSize: 40, lineHeight: 50, fontWeight: 'bold' },
  text: { marginTop: 10, fontSize: 18, lineHeight: 26, textAlign: 'center' },
  points: { fontSize: 18, fontWeight: 'bold' },
  button: { marginTop: 40 },
});
