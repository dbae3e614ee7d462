import { Lib } from '../../../lib/Lib';
import { onAccountSwitch } from '../../../lib/onAccountSwitch';
import { toPoints } from '../../../lib/records/points';
import { retryLater } from '../../../lib/server/retryLater';
import { Trigger } from '../../../lib/Trigger';
import { trackFilled } from '../../trackFilled';
import {
  type AnswerOptionRecord,
  chosenIds,
  FEED_SURVEY,
  type QuestionRecord,
  SurveysService,
} from '../SurveysService';

declare module '../../../lib/Trigger' {
  interface Events {
    /** The shown question changed or disappeared. */
    'FeedSurvey.changed': undefined;
  }
}

interface FeedQuestion {
  question: QuestionRecord;
  options: AnswerOptionRecord[];
}

interface State {
  shown?: FeedQuestion;
  isSaving: boolean;
  /** Whether the server has said if there is a question. */
  isLoaded: boolean;
  /** The number of answers since the last pause. */
  answers: number;
  pauseTimer?: ReturnType<typeof setTimeout>;
}

const answersBeforePause = 2;

const fresh = (): State => ({ isSaving: false, isLoaded: false, answers: 0 });

let state = fresh();
/** The length of the pause in seconds. */
let pauseLength = 10;
/** The room in which the member sees the question. */
let source = '';
let steps = 0;

/**
 * The survey question that rooms show between their tiles. All rooms share the same one. After two answers
 * there is a pause.
 */
export const FeedSurvey = {
  current: () => state.shown,
  isSaving: () => state.isSaving,
  /** Whether a question may still come, now or after the pause. */
  isLoading: () => !state.shown && (!state.isLoaded || state.pauseTimer !== undefined),

  /** Loads a question whenever a room gains focus. The shown question stays until the response arrives. */
  async load(room = source) {
    source = room;
    if (state.isSaving || state.pauseTimer) return;
    const isLatest = begin();
    const options = await SurveysService.feedQuestions();
    if (!isLatest()) return;
    if (!options) {
      track('refresh_question_error', { k2: 'Failed to fetch feed questions', k3: source });
      // The shown question can still be answered.
      change({ isLoaded: true });
      retryLater('FeedSurvey', () => FeedSurvey.load());
      return;
    }
    if (!options.length) track('no_question_available');
    show(questionOf(options));
  },

  async answer(chosen: AnswerOptionRecord[]) {
    const id = state.shown?.question.id;
    if (state.isSaving || !chosen.length) return;
    const isLatest = begin();
    change({ isSaving: true });
    const { isSaved, next } = await SurveysService.answer(FEED_SURVEY, id, chosen);
    if (!isLatest()) return;
    change({ isSaving: false });
    if (isSaved) {
      track('answered', { k2: idText(id), k3: source, k4: chosenIds(chosen) });
      // The answer has earned points. Without the realtime connection, only a reload shows them.
      Lib.Member.load();
    }
    if (!isSaved || next === undefined) {
      fail();
      return;
    }
    state.answers += 1;
    if (state.answers === answersBeforePause) startPause();
    else if (!next || next.completed) show();
    else show(questionOf(next.survey_qa ?? [], next.question));
  },

  async skip() {
    const [option] = state.shown?.options ?? [];
    if (state.isSaving || !option) return;
    const isLatest = begin();
    change({ isSaving: true });
    track('skip', { k2: idText(option.question_id), k3: source });
    const options = await SurveysService.skipQuestion(option.question_id);
    if (!isLatest()) return;
    change({ isSaving: false });
    if (options) show(questionOf(options));
    else track('skip_question_error', { k2: 'Failed to skip question', k3: source });
  },
};

/** Begins a step. The returned function tells whether it is still the latest one, for the same account. */
function begin() {
  steps += 1;
  const own = steps;
  return () => own === steps;
}

function change(fields: Partial<State>) {
  const before = { ...state };
  Object.assign(state, fields);
  const names = Object.keys(fields) as (keyof State)[];
  if (names.every((name) => state[name] === before[name])) return;
  Trigger.fire('FeedSurvey.changed');
}

function show(question?: FeedQuestion) {
  // If the same question comes again, its record stays, so that the member's selection isn't lost.
  const isSame = question?.question.id === state.shown?.question.id;
  change({ isLoaded: true, shown: isSame ? state.shown : question });
  if (question) {
    pauseLength = toPoints(question.options[0]?.survey?.next_qa_interval) || pauseLength;
    track('impression', { k2: idText(question.question.id), k3: source });
  }
}

function startPause() {
  state.pauseTimer = setTimeout(() => {
    state = fresh();
    FeedSurvey.load();
  }, pauseLength * 1000);
  show();
}

function fail() {
  const error = { k2: 'Failed to save answer', k3: source };
  track('get_next_question_error', error);
  track('next_question_error', error);
  Lib.Modals.alertWithCallback(
    'We’re experiencing technical difficulties. Press “OK” to reload your questions.',
    'Pardon us!',
    () => FeedSurvey.load(),
  );
}

const questionOf = (
  options: AnswerOptionRecord[],
  question = options[0]?.question,
): FeedQuestion | undefined => (question && options.length ? { question, options } : undefined);

const idText = (id?: number) => String(id ?? '');

const track = (event: string, properties: object = {}) =>
  trackFilled(`feed_survey_${event}`, { k1: Lib.Build.get('DEVICE_ID'), ...properties });

onAccountSwitch('FeedSurvey', () => {
  clearTimeout(state.pauseTimer);
  state = fresh();
  steps += 1;
});
