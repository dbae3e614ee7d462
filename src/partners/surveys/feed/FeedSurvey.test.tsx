import { act, fireEvent, screen } from '@testing-library/react-native';
import { servers } from '../../../../test/servers';
import { replaceServices } from '../../../../test/services';
import { showScreen } from '../../../../test/showScreen';
import { Lib } from '../../../lib/Lib';
import { Trigger } from '../../../lib/Trigger';
import { alertQueue } from '../../../platform/alertQueue';
import { OMSurveys } from './OMSurveys';

const feed = 'GET /feed_question/11';
const save = 'POST /player_answers';

const optionsOf = (id: number) =>
  ['Yes', 'No'].map((answer, index) => ({
    id: 10 * id + index,
    question_id: id,
    answer,
    answer_type: 'buttons',
    skippable: true,
    survey: { id: 0, next_qa_interval: 30 },
    question: { id, text: `Question ${id}?`, points: 50 },
  }));
const next = (id: number) => [
  { survey_id: 0, question: optionsOf(id)[0]?.question, survey_qa: optionsOf(id) },
];

const Rooms = () => (
  <>
    <OMSurveys source="HomeRoom" />
    <OMSurveys source="GameRoom" />
  </>
);

beforeEach(async () => {
  jest.useFakeTimers();
  Lib.Build.init();
  Lib.Program.current = { slug: 'gleam-play' };
  Lib.Member.current = { id: 1, player_id: 11 };
  replaceServices({ Event: { track: jest.fn() } });
  Trigger.fire('Member.replaced');
  servers.answer(feed, optionsOf(1));
  servers.answer(save, []);
  await showScreen(<Rooms />);
  await pass(0.1);
});

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const questions = () => screen.queryAllByText(/^Question/).map((text) => text.props.children);

/** Presses a button in the first room, once the last change has settled. */
async function press(text: string) {
  await pass(0.3);
  const [button] = screen.getAllByText(text);
  if (button) fireEvent.press(button);
  await pass(0.2);
}

test('after two answers, both rooms pause and continue with the same question', async () => {
  servers.answer('PUT /player_surveys/11', next(2));
  const load = jest.spyOn(Lib.Member, 'load');
  await press('Yes');
  expect(questions()).toEqual(['Question 2?', 'Question 2?']);
  // The points must show without the realtime connection, too.
  expect(load).toHaveBeenCalledTimes(1);
  const event = { k1: 'test-device', k2: '1', k3: 'GameRoom', k4: 10 };
  expect(Lib.Event.track).toHaveBeenCalledWith('feed_survey_answered', event);
  await press('No');
  expect(questions()).toEqual([]);

  servers.answer(feed, optionsOf(3));
  await pass(29);
  expect(questions()).toEqual([]);
  await pass(1);
  expect(questions()).toEqual(['Question 3?', 'Question 3?']);
  expect(servers.received(save)).toHaveLength(2);
});

test('a question that could not be skipped or answered is shown again', async () => {
  await press('SKIP');
  expect(questions()).toEqual(['Question 1?', 'Question 1?']);

  servers.answer(save, '', 500);
  await press('Yes');
  const [ok] = alertQueue.current()?.buttons ?? [];
  if (ok) alertQueue.press(ok);
  await pass(0.2);
  servers.answer(save, []);
  servers.answer('PUT /player_surveys/11', next(2));
  await press('Yes');
  expect(questions()).toEqual(['Question 2?', 'Question 2?']);
});

test('the next question follows, even if the response to the last answer was lost', async () => {
  servers.silence(save);
  servers.answer('PUT /player_surveys/11', next(2));
  await press('Yes');
  expect(questions()).toEqual(['Question 2?', 'Question 2?']);
});

test('another member gets their own question, or at the next return if it failed to load', async () => {
  Lib.Member.current = { id: 2, player_id: 22 };
  await act(async () => Trigger.fire('Member.replaced'));
  await pass(0.2);
  expect(questions()).toEqual([]);

  servers.answer('GET /feed_question/22', optionsOf(5));
  await act(async () => Trigger.fire('App.resume'));
  await pass(0.2);
  expect(questions()).toEqual(['Question 5?', 'Question 5?']);
});
