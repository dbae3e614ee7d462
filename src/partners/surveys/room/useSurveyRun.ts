import { useEffect, useRef, useState } from 'react';
import { Lib } from '../../../lib/Lib';
import { useTrigger } from '../../../lib/rendering/useTrigger';
import {
  type AnswerOptionRecord,
  type PlayerSurveyRecord,
  SurveysService,
} from '../SurveysService';

type Step = () => Promise<PlayerSurveyRecord | null | undefined>;

/**
 * The survey that the member takes, question by question. One step at a time: presses meanwhile do
 * nothing. Leaving ends the step, so nobody is called back by a late answer.
 */
export function useSurveyRun(renewList: () => void) {
  /** With its current question, or completed; nothing while the list of surveys shows. */
  const [survey, setSurvey] = useState<PlayerSurveyRecord>();
  /** The id of the one that the list is waiting for. */
  const [opening, setOpening] = useState<number>();
  const [isSaving, setSaving] = useState(false);
  const step = useRef({ isUnderWay: false });
  /** Of the last step in each survey. */
  const ends = useRef(new Map<number | undefined, Promise<unknown>>()).current;

  const take = async (
    id: number | undefined,
    ask: Step,
    then: (next?: PlayerSurveyRecord | null) => void,
  ) => {
    // The last answer of a survey that the member has left may still be under way.
    const end = Promise.resolve(ends.get(id)).then(ask);
    ends.set(id, end);
    const own = { isUnderWay: true };
    step.current = own;
    const next = await end;
    if (!own.isUnderWay) return;
    own.isUnderWay = false;
    setOpening(undefined);
    setSaving(false);
    then(next);
  };

  const open = (chosen: PlayerSurveyRecord) => {
    if (step.current.isUnderWay) return;
    const { completed, survey_id } = chosen;
    const { retakeSurvey, setOngoingPlayerSurveys } = SurveysService;
    setOpening(survey_id);
    take(
      survey_id,
      () => (completed ? retakeSurvey : setOngoingPlayerSurveys)(survey_id),
      (opened) => {
        if (opened?.completed) renewList();
        else if (hasQuestion(opened)) setSurvey(opened);
        else Lib.Modals.alert('Survey is not available at the moment', 'Surveys Alert');
      },
    );
  };

  const answer = (chosen: AnswerOptionRecord[]) => {
    if (step.current.isUnderWay || !survey) return;
    const { survey_id, question } = survey;
    setSaving(true);
    take(
      survey_id,
      async () => {
        const saved = await SurveysService.saveAnswer(survey_id, question?.id, chosen);
        if (!saved) return undefined;
        const next =
          saved.find((one) => one.survey_id === survey_id && one.completed) ??
          (await SurveysService.setOngoingPlayerSurveys(survey_id));
        // It counts for who has left meanwhile, too.
        if (next?.completed) Lib.Survey.report(provider, 'completed', { id: survey_id });
        return next;
      },
      (next) => {
        if (next?.completed || hasQuestion(next)) setSurvey(next);
        else Lib.Modals.alertWithCallback('Survey ended!', 'Surveys Alert', leave);
      },
    );
  };

  const leave = () => {
    step.current.isUnderWay = false;
    setSaving(false);
    setSurvey(undefined);
  };
  useTrigger('Member.replaced', leave, { skipIfFired: true });
  useEffect(
    () => () => {
      step.current.isUnderWay = false;
    },
    [],
  );

  const isRunning = Boolean(survey && !survey.completed);
  const id = survey?.survey_id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: it begins and ends with the same one
  useEffect(() => {
    if (!isRunning) return;
    Lib.Survey.report(provider, 'opened');
    // By then the servers know of the last answer.
    return () => void ends.get(id)?.then(() => Lib.Survey.report(provider, 'dismissed'));
  }, [isRunning]);

  return { survey, isRunning, opening, isSaving, open, answer, leave };
}

const provider = 'ostrelmobile';

const hasQuestion = (survey?: PlayerSurveyRecord | null): survey is PlayerSurveyRecord =>
  Boolean(survey?.question && survey.survey_qa?.length);
