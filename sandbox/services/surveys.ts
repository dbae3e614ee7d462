import { answersTo, FEED, findQuestion, findSurvey, summaryOf, surveys } from '../catalog/surveys';
import { nextId } from '../nextId';
import { refuse } from '../request';
import type { Call, Routes } from '../routes';
import { type Member, perMember, type World } from '../world';
import { completeChallenges } from './challenges';

interface PlayerSurvey {
  id: number;
  survey_id: number;
  question_id: number;
  /** The number of the current question, counted from 1. */
  question_index: number;
  completed: boolean;
  /** Whether the survey was paid. It pays only once, even if it is taken again. */
  paid: boolean;
}

const startedBy = perMember(() => ({ surveys: [] as PlayerSurvey[] }));

/** Our own surveys. Each answer leads to the next question, and the last one pays. */
export function register(routes: Routes, world: World): void {
  const service = routes.under('/surveys/api/v1');

  service.get('/feed_question/:player_id', (call) => {
    const { completed, question_id } = start(player(call), FEED);
    return completed ? { status: 204 } : optionsOf(question_id);
  });

  service.get('/available_surveys/:player_id', (call) => {
    const member = player(call);
    const isDone = ({ id }: { id: number }) =>
      startedBy(member).surveys.some(({ survey_id, completed }) => survey_id === id && completed);
    const open = surveys.filter((survey) => survey.id !== FEED && !isDone(survey));
    return { message: open.length ? `You have ${open.length} surveys to take` : '' };
  });

  service.get('/player_surveys/:player_id', (call) => shownSurveys(player(call)));

  service.get('/unstarted_surveys/:player_id', (call) => {
    const started = startedBy(player(call)).surveys.map(({ survey_id }) => survey_id);
    // The questions of the feed survey are asked in the home feed.
    return surveys.filter(({ id }) => id !== FEED && !started.includes(id)).map(summaryOf);
  });

  service.put('/player_surveys/:player_id', (call) => {
    const member = player(call);
    start(member, call.params.number('survey_id'));
    return shownSurveys(member);
  });

  service.post('/survey_question', (call) => {
    player(call);
    return optionsOf(call.params.number('question_id'));
  });

  service.post('/skip_question', (call) => {
    const progress = start(player(call), FEED);
    const skipped = findQuestion(call.params.number('question_id'));
    goToQuestion(progress, skipped?.next ?? firstOf(FEED));
    return optionsOf(progress.question_id);
  });

  service.post('/player_answers', (call) => {
    const member = player(call);
    const progress = start(member, call.params.number('survey_id'));
    const question = findQuestion(call.params.number('question_id'));
    if (!question || question.id !== progress.question_id) {
      refuse(422, { status: 500, error: 'this is not the current question' });
    }
    const chosen = [call.params.all.survey_qa_id].flat().map(Number);
    if (!answersTo(question).some(({ id }) => chosen.includes(id))) {
      refuse(422, { status: 500, error: 'no such answer' });
    }
    if (question.points) world.credit(member, question.points, question.text, 'survey');
    goToQuestion(progress, question.next);
    if (progress.completed) finish(world, member, progress);
    return shownSurveys(member);
  });

  service.post('/retake_survey', (call) => {
    const member = player(call);
    const progress = start(member, call.params.number('survey_id'));
    const { id, paid } = progress;
    Object.assign(progress, newSurvey(progress.survey_id), { id, paid });
    return shownSurveys(member);
  });
}

/**
 * Returns the member who sent the request. The `Authorization` header contains only the key of this service.
 */
function player(call: Call): Member {
  if (!call.header('authorization')) refuse(401, { status: 500, error: 'no key' });
  return call.visitor;
}

function start(member: Member, surveyId: number): PlayerSurvey {
  const { surveys } = startedBy(member);
  const known = surveys.find(({ survey_id }) => survey_id === surveyId);
  if (known) return known;
  const begun = newSurvey(surveyId);
  surveys.push(begun);
  return begun;
}

function newSurvey(surveyId: number): PlayerSurvey {
  const question_id = firstOf(surveyId);
  return {
    id: nextId(),
    survey_id: surveyId,
    question_id,
    question_index: 1,
    completed: false,
    paid: false,
  };
}

function firstOf(surveyId: number): number {
  const [first] = findSurvey(surveyId)?.questions ?? [];
  return first?.id ?? refuse(404, { status: 500, error: 'no such survey' });
}

function goToQuestion(progress: PlayerSurvey, next: number | null): void {
  progress.question_index += 1;
  progress.completed = next === null;
  progress.question_id = next ?? progress.question_id;
}

function finish(world: World, member: Member, progress: PlayerSurvey): void {
  const survey = findSurvey(progress.survey_id);
  if (!survey?.points || progress.paid) return;
  progress.paid = true;
  world.credit(member, survey.points, `Survey: ${survey.name}`, 'survey');
  completeChallenges(world, member, (done) => done.challenge_type === 'survey_challenge');
}

function shownSurveys(member: Member) {
  return startedBy(member).surveys.map(({ paid: _paid, ...held }) => {
    const survey = findSurvey(held.survey_id);
    const options = optionsOf(held.question_id);
    return {
      ...held,
      player_id: member.record.player_id,
      survey: survey && summaryOf(survey),
      question: options[0]?.question,
      survey_qa: options,
    };
  });
}

function optionsOf(questionId: number) {
  const question = findQuestion(questionId);
  return question ? answersTo(question) : refuse(404, { status: 500, error: 'no such question' });
}
