/** @jest-environment node */
import { type Sandbox, startSandbox } from '../server';
import { openPhone, type TestPhone } from '../testPhone';

let sandbox: Sandbox;
let phone: TestPhone;
let path: string;

// A new sandbox and phone for each test keep points and answers from carrying over. Port 0 lets
// the system pick a free port.
beforeEach(async () => {
  sandbox = await startSandbox({ port: 0, dist: '' });
  phone = await openPhone(sandbox);
  // Contains the player's id, so it can't be set before the phone is open.
  path = `/surveys/api/v1/player_surveys/${phone.member.record.player_id}`;
});
afterEach(() => sandbox.close());

/**
 * Sends the id as a list of one chosen answer. It accepts an option of a survey as well as a whole
 * question from the feed.
 */
const answer = ({ survey_id, question_id, id }: Record<string, number>) =>
  phone.post('/surveys/api/v1/player_answers', { survey_id, question_id, survey_qa_id: [id] });

test('each answer leads to the next question, and the last one pays once', async () => {
  const { player_id } = phone.member.record;
  const unstarted = await phone.get(`/surveys/api/v1/unstarted_surveys/${player_id}`);
  const chosen = unstarted.find(({ id }: { id: number }) => id === 2);

  // Each answer returns the survey's next state, which the loop checks before answering again.
  // Only after the last question may it be completed.
  const take = async () => {
    let [survey] = await phone.put(path, { survey_id: chosen.id });
    for (let index = 1; index <= chosen.max_questions; index += 1) {
      expect(survey).toMatchObject({ question_index: index, completed: false });
      [survey] = await answer(survey.survey_qa[0]);
    }
    expect(survey.completed).toBe(true);
  };
  await take();
  expect(phone.member.record.points).toBe(chosen.points);

  await phone.post('/surveys/api/v1/retake_survey', { survey_id: chosen.id });
  await take();
  // The second round is completed like the first, but the points stay the same.
  expect(phone.member.record.points).toBe(chosen.points);
});

test('the feed asks one question after another, and questions can be skipped', async () => {
  const { player_id } = phone.member.record;
  const feed = () => phone.get(`/surveys/api/v1/feed_question/${player_id}`);
  const [first] = await feed();
  const [second] = await phone.post('/surveys/api/v1/skip_question', first);
  expect(second.question_id).toBe(first.next_question_id);
  // Asking again must not move the feed on: it gives the question that followed the skip.
  expect((await feed())[0]).toEqual(second);

  // The skipped question can't be answered any more, so the points below come from the second one
  // alone.
  expect(await answer(first)).toMatchObject({ status: 500 });
  await answer(second);
  expect(phone.member.record.points).toBe(second.question.points);
  expect((await feed())[0].question_id).toBe(second.next_question_id);
});
