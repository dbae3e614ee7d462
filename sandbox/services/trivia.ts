import { SampleQuestions } from '../../src/devtools/samples/sampleData';
import { questions, tryouts } from '../catalog/triviaQuestions';
import { isSettled } from '../newMember';
import { nextId } from '../nextId';
import type { Values } from '../request';
import type { Routes } from '../routes';
import { type Member, perMember, type World } from '../world';

interface Choice {
  id: number;
  body: string;
  correct: boolean;
}

interface OwnQuestion {
  id: number;
  body: string;
  approved: boolean | null;
  total_answers: number;
  total_ratings: number;
  difficulty: number;
  quality: number;
  choices: Choice[];
}

/** The statistics of an approved question. */
const approval = {
  approved: true,
  total_answers: 140,
  total_ratings: 52,
  difficulty: 0.4,
  quality: 0.8,
};

const triviaOf = perMember((member) => ({
  games: [] as string[],
  questions: isSettled(member) ? approvedSamples() : [],
}));

export function register(routes: Routes, world: World): void {
  const trivia = routes.under('/trivia');

  trivia.post('/games', ({ member, params }) => {
    const game = params.record('trivia_game');
    const level = game.text('difficulty_level', 'Rookie');
    const isTryout = game.text('game_type', 'Solo') === 'Tryout';
    const count = game.number('question_count', 10);
    triviaOf(member).games.push(level);
    const asked = isTryout ? [...samples, ...writtenByOthers(member)] : shuffled(pool);
    return {
      id: nextId(),
      difficulty_level: level,
      time_limit: 120,
      question_count: Math.min(count, asked.length),
      questions: asked.slice(0, count),
    };
  });

  trivia.post('/answers', ({ params }) => {
    params.record('trivia_answer').flag('correct');
  });

  trivia.post('/ratings', ({ params }) => {
    const rating = params.record('trivia_question_rating');
    const own = findOwn(rating.number('trivia_question_id'));
    if (own) own.total_ratings += 1;
  });

  trivia.get('/questions', ({ member }) => triviaOf(member).questions);

  trivia.post('/questions', ({ member, params }) => {
    const written = params.record('trivia_question');
    const choices = written.list('trivia_choices_attributes', []).map(choice);
    const errors = validate(written, choices);
    if (Object.keys(errors).length) return { errors };
    const question: OwnQuestion = {
      id: nextId(),
      body: written.text('body'),
      approved: null,
      total_answers: 0,
      total_ratings: 0,
      difficulty: 0,
      quality: 0,
      choices,
    };
    triviaOf(member).questions.unshift(question);
    return question;
  });

  trivia.get('/games/get_veteran_game_count', ({ member }) => ({
    count: triviaOf(member).games.filter((level) => level === 'Veteran').length,
  }));

  routes.control({
    name: 'approve-question',
    section: 'Apps and games',
    title: 'Approve written questions',
    run(member) {
      for (const question of triviaOf(member).questions) {
        Object.assign(question, approval);
      }
      return triviaOf(member).questions;
    },
  });

  const written = () => world.members.flatMap((member) => triviaOf(member).questions);
  const findOwn = (id: number) => written().find((question) => question.id === id);

  const writtenByOthers = (reader: Member): Question[] =>
    world.members
      .filter((author) => author !== reader)
      .flatMap((author) =>
        triviaOf(author)
          .questions.filter(({ approved }) => approved === null)
          .map(({ id, body, choices, total_ratings }) => ({
            trivia_question_id: id,
            body,
            choices: shuffled(choices),
            total_ratings,
            member: { name: author.personal.first_name ?? 'A member' },
          })),
      );
}

interface Question {
  trivia_question_id: number;
  body: string;
  choices: Choice[];
  total_ratings: number;
  member?: { name: string };
}

// The app asks for ratings of questions that have few. These were written by a member.
const pool = questions.map(([body, ...answers], index) =>
  index % 3
    ? question(index + 1, body, answers, 1200)
    : { ...question(index + 1, body, answers, 40), member: { name: 'Maya' } },
);
const samples = tryouts.map(([name, body, ...answers], index) => ({
  ...question(index + 301, body, answers, index ? 3 : 1000),
  member: { name },
}));

/** The first answer is the right one. */
function question(id: number, body: string, answers: string[], total_ratings: number): Question {
  const choices = answers.map((answer, index) => ({
    id: id * 10 + index,
    body: answer,
    correct: index === 0,
  }));
  return { trivia_question_id: id, body, choices: shuffled(choices), total_ratings };
}

const approvedSamples = (): OwnQuestion[] =>
  SampleQuestions.map((sample) => ({ ...structuredClone(sample), ...approval }));

function choice(value: unknown): Choice {
  const { body, correct } = value as Partial<Choice>;
  return { id: nextId(), body: String(body ?? ''), correct: correct === true };
}

function validate(question: Values, choices: Choice[]): Record<string, string> {
  const errors: Record<string, string> = {};
  if (!question.has('body')) errors.body = 'Write a question';
  if (choices.length !== 4 || choices.some(({ body }) => !body.trim())) {
    errors.trivia_choices = 'Write four answers';
  }
  return errors;
}

function shuffled<Item>(items: Item[]): Item[] {
  return items
    .map((item) => ({ item, sortKey: Math.random() }))
    .sort((a, b) => a.sortKey - b.sortKey)
    .map(({ item }) => item);
}
