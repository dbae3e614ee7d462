import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { press } from '../../../../test/press';
import { servers } from '../../../../test/servers';
import { answered, replaceServices } from '../../../../test/services';
import { showScreen } from '../../../../test/showScreen';
import { handles } from '../../../lib/handles';
import { Lib } from '../../../lib/Lib';
import { Store } from '../../../lib/Store';
import { Trigger } from '../../../lib/Trigger';
import { alertQueue } from '../../../platform/alertQueue';
import { type PlayerSurveyRecord, SurveysService } from '../SurveysService';
import { OMSurveysHome } from './OMSurveysHome';

const started = 'GET /player_surveys/11';
const others = 'GET /unstarted_surveys/11';
const nextQuestion = 'PUT /player_surveys/11';
const save = 'POST /player_answers';
const survey = { id: 7, name: 'About You', points: 5000, max_questions: 3 };
const track = jest.fn();

/** The survey at the given question. After the last one it is completed. */
function at(question_index: number, answer_type = 'radio'): PlayerSurveyRecord {
  const question = { id: 100 + question_index, text: `Question ${question_index}?` };
  const survey_qa = ['A', 'B', 'C'].map((answer, index) => ({
    id: 10 * question_index + index,
    answer,
    answer_type,
    // The service may continue with another question than the option names.
    next_question_id: 999,
  }));
  const completed = question_index > 3;
  return { survey_id: 7, player_id: 11, completed, question_index, question, survey_qa, survey };
}

/** The element that replaces the toolbar's back button. */
let back: ReactElement<{ onLeave(): void }> | undefined;

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  Store.rm('surveys.retaken');
  Lib.Build.init();
  Lib.Program.current = { slug: 'gleam-play' };
  Lib.Member.current = { id: 1, player_id: 11 };
  replaceServices({ Event: { track } });
  back = undefined;
  handles.toolbar = {
    altDisplay() {},
    setBackCustomComponent(element?: typeof back) {
      back = element;
    },
  } as unknown as typeof handles.toolbar;
  servers.answer(started, [{ survey_id: 0, survey: { id: 0 } }]);
  servers.answer(others, [survey]);
  servers.answer(nextQuestion, [at(1)]);
  servers.answer(save, []);
  await showScreen(<OMSurveysHome />);
  await act(answered);
});
afterEach(() => {
  delete handles.toolbar;
});

const answers = () => servers.received(save).map(({ params }) => params);
const completions = () => track.mock.calls.filter(([name]) => name === 'survey_complete').length;

test('each answer is sent once and leads to the next question, and the end is tracked once', async () => {
  await press('Start Survey');
  expect(back).toBeTruthy();
  screen.getByText('0 / 3');
  await press('B');
  servers.answer(nextQuestion, [at(2, 'checkbox')]);
  const next = screen.getByText('Next');
  fireEvent.press(next);
  fireEvent.press(next);
  await act(answered);

  screen.getByText('Question 2?');
  await press('C');
  await press('A');
  servers.answer(nextQuestion, [at(3, 'buttons')]);
  await press('Next');
  // After the last answer, the app must not request another question.
  servers.answer(save, [at(4)]);
  servers.silence(nextQuestion);
  servers.answer(started, [at(4)]);
  servers.answer(others, []);
  await press('C');
  expect(answers()).toEqual([
    { player_id: '11', survey_id: 7, question_id: 101, survey_qa_id: 11 },
    { player_id: '11', survey_id: 7, question_id: 102, survey_qa_id: [20, 22] },
    { player_id: '11', survey_id: 7, question_id: 103, survey_qa_id: 32 },
  ]);
  screen.getByText('5,000 points');
  expect(back).toBeUndefined();
  expect(completions()).toBe(1);

  servers.answer('POST /retake_survey', [at(3, 'buttons')]);
  await press('Back to Surveys');
  // The survey pays only once.
  expect(screen.queryByText('5,000 Points')).toBeNull();
  await press('COMPLETED!');
  await press('A');
  screen.getByText('Back to Surveys');
  expect(screen.queryByText(/points/)).toBeNull();
  expect(completions()).toBe(1);
});

test('a member who leaves while an answer is being saved stays in the list', async () => {
  await press('Start Survey');
  await press('A');
  fireEvent.press(screen.getByText('Next'));
  act(() => back?.props.onLeave());
  await act(answered);
  screen.getByText('The Survey Room');
});

test('a request without a response blocks no other survey', async () => {
  const other = { ...survey, id: 8, name: 'Your Pets' };
  servers.answer(nextQuestion, [at(1), { ...at(1), survey_id: 8, survey: other }]);
  await press('Start Survey');
  jest.spyOn(SurveysService, 'saveAnswer').mockReturnValueOnce(new Promise(() => {}));
  await press('A');
  await press('Next');
  act(() => back?.props.onLeave());
  servers.answer(others, [other]);
  await act(async () => Trigger.fire('Survey.dismissed'));
  await act(answered);
  await press('Start Survey');
  screen.getByText('Question 1?');
});

test.each([
  ['has failed', 500],
  ['is not a list', 200],
])(
  'a survey ends if the response to an answer %s, and later continues at the same question',
  async (_case, status) => {
    await press('Start Survey');
    await press('A');
    servers.answer(save, { status: 500 }, status);
    await press('Next');
    expect(alertQueue.current()?.message).toBe('Survey ended!');
    act(() => confirm('OK'));
    await act(answered);
    expect(back).toBeUndefined();
    await press('Start Survey');
    screen.getByText('Question 1?');
  },
);

test('a survey is completed and counts, even if the response to the last answer was lost', async () => {
  await press('Start Survey');
  await press('A');
  servers.silence(save);
  servers.answer(nextQuestion, [at(4)]);
  await press('Next');
  screen.getByText('COMPLETED!');
  expect(track).toHaveBeenCalledWith('survey_completed', { provider: 'ostrelmobile' });
});

test('a survey that is taken again promises no points, even if the response was lost', async () => {
  const load = async (...surveys: PlayerSurveyRecord[]) => {
    servers.answer(started, surveys);
    servers.answer(others, []);
    await act(async () => Trigger.fire('Survey.dismissed'));
    await act(answered);
  };
  servers.silence('POST /retake_survey');
  await load(at(4));
  await press('COMPLETED!');
  act(() => confirm('OK'));
  await load(at(1));
  screen.getByText('Complete Survey');
  expect(screen.queryByText('5,000 Points')).toBeNull();
});

test('a survey that fails to open leaves the list unchanged', async () => {
  servers.silence(nextQuestion);
  await press('Start Survey');
  expect(alertQueue.current()?.message).toBe('Survey is not available at the moment');
  act(() => confirm('OK'));
  screen.getByText('Start Survey');
});

function confirm(text: string) {
  const button = alertQueue.current()?.buttons.find((one) => one.text === text);
  if (button) alertQueue.press(button);
}
