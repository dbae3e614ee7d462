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
 * Runs a survey question by question. Only one step runs at a time, and presses in the meantime are ignored.
 * After the member has left the survey, a late response changes nothing.
 */
export function useSurveyRun(renewList: () => void) {
  /** The running or completed survey. Undefined while the list of surveys is shown. */
  const [survey, setSurvey] = useState<PlayerSurveyRecord>();
  /** The id of the survey that is being opened. */
  const [opening, setOpening] = useState<number>();
  const [isSaving, setSaving] = useState(false);
  const step = useRef({ isUnderWay: false });
  /** The last step of each survey, which may still be running. */
  const ends = useRef(new Map<number | undefined, Promise<unknown>>()).current;

  const take = async (
    id: number | undefined,
    ask: Step,
    then: (next?: PlayerSurveyRecord | null) => void,
  ) => {
    // The last answer of a survey that the member has left may still be on its way to the server.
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
        const { isSaved, next } = await SurveysService.answer(survey_id, question?.id, chosen);
        // The survey also counts if the member has left in the meantime.
        if (next?.completed) Lib.Survey.report(provider, 'completed', { id: survey_id });
        return isSaved ? next : undefined;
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
  useTrigger('Member.replaced', leave);
  useEffect(
    () => () => {
      step.current.isUnderWay = false;
    },
    [],
  );

  const isRunning = Boolean(survey && !survey.completed);
  const id = survey?.survey_id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the survey stays the same while it runs
  useEffect(() => {
    if (!isRunning) return;
    Lib.Survey.report(provider, 'opened');
    // The member is loaded again only after the last answer was saved.
    return () => void ends.get(id)?.then(() => Lib.Survey.report(provider, 'dismissed'));
  }, [isRunning]);

  return { survey, isRunning, opening, isSaving, open, answer, leave };
}

const provider = 'ostrelmobile';

const hasQuestion = (survey?: PlayerSurveyRecord | null): survey is PlayerSurveyRecord =>
  Boolean(survey?.question && survey.survey_qa?.length);
