import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../../account/Theme';
import { handles } from '../../../lib/handles';
import { useServerData } from '../../../lib/server/useServerData';
import { Empty } from '../../../ui/Empty';
import { ListStatus } from '../../../ui/List';
import { Page } from '../../../ui/Page';
import { Text } from '../../../ui/Text';
import { type PlayerSurveyRecord, SurveysService } from '../SurveysService';
import { noSurveysText } from '../useSurveyPartners';
import { OpenSurvey } from './OpenSurvey';
import { SurveyAlert } from './SurveyAlert';
import { SurveyButton, SurveyButtonsSkeleton, surveyButtons } from './SurveyButton';
import { SurveyCompleted } from './SurveyCompleted';
import { useSurveyRun } from './useSurveyRun';

declare module '../../../lib/server/useServerData' {
  interface ServerData {
    surveys: PlayerSurveyRecord[];
  }
}

/** The room of our own surveys: lists them, or runs the chosen one. */
export function OMSurveysHome() {
  const list = useServerData(['surveys'], SurveysService.getSurveys, {
    refreshOn: ['Survey.dismissed'],
  });
  const { data: surveys, refresh, isRefreshing } = list;
  const { survey, isRunning, opening, isSaving, open, answer, leave } = useSurveyRun(refresh);
  useToolbar(isRunning ? (survey?.survey?.name ?? '') : undefined, leave);

  if (survey?.completed) return <SurveyCompleted survey={survey} onBack={leave} />;
  if (survey) return <OpenSurvey survey={survey} isSaving={isSaving} onAnswer={answer} />;
  return (
    <Page onRefresh={refresh} isRefreshing={isRefreshing}>
      <Text role="heading" style={[styles.header, { color: Theme.text() }, Theme.textShadow()]}>
        The Survey Room
      </Text>
      <Text style={[styles.text, { color: Theme.text('sub') }]}>
        {'Get points for talking about yourself!\nOne of the quickest and easiest ways to earn.'}
      </Text>
      {surveys?.length ? (
        <View style={surveyButtons}>
          {surveys.map((each) => (
            <SurveyButton
              key={each.survey_id}
              survey={each}
              isOpening={each.survey_id === opening}
              onSelect={open}
            />
          ))}
        </View>
      ) : (
        <ListStatus
          list={list}
          skeleton={<SurveyButtonsSkeleton />}
          empty={<Empty icon="ion|chatbubbles" message={noSurveysText} />}
        />
      )}
    </Page>
  );
}

/** Shows the survey's name in the toolbar, with a back button that asks for confirmation. */
function useToolbar(name: string | undefined, leave: () => void) {
  useFocusEffect(
    useCallback(() => {
      const { toolbar } = handles;
      toolbar?.altDisplay(true);
      return () => toolbar?.altDisplay(false);
    }, []),
  );
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: `leave` always does the same
    useCallback(() => {
      const { toolbar } = handles;
      if (name === undefined) return;
      toolbar?.setBackCustomComponent(<SurveyAlert name={name} onLeave={leave} />);
      return () => toolbar?.setBackCustomComponent();
    }, [name]),
  );
}

const styles = StyleSheet.create({
  header: { fontSize: 30, lineHeight: 36, fontWeight: 'bold', textAlign: 'center' },
  text: { marginTop: 10, marginBottom: 20, lineHeight: 20, textAlign: 'center' },
});
