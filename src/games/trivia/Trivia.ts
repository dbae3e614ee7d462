import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { textOf } from '../../lib/records/textOf';
import { rememberAccount } from '../../lib/rememberAccount';
import { Store } from '../../lib/Store';
import {
  listIn,
  listOf,
  outcomeOf,
  recordWith,
  type ServerResponse,
} from '../../lib/server/response';
import { Throttle } from '../../lib/Throttle';
import { withTimeout } from '../../lib/time/withTimeout';
import { Util } from '../../lib/Util';
import { comment_matrix, countRight, type Level, levelNames, levels, star_matrix } from './levels';
import type {
  MyQuestionRecord,
  QuestionDraft,
  Round,
  TriviaChoiceRecord,
  TriviaGameRecord,
  TriviaQuestionRecord,
} from './records';

declare module '../../lib/Store' {
  interface StoredValues {
    /** The open levels by their place. The first one always is. */
    trivia_unlocked: Record<number, boolean>;
    /** The member may review what others have written. */
    trivia_tryouts_unlocked: boolean;
  }
}

interface GameOptions {
  category?: string | null;
  question_count?: number;
  game_type?: 'Solo' | 'Tryout';
  difficulty_level?: Level;
}

const passedWith = 7;
const feedGame = 'feed-trivia';

/** The rules of trivia and its server. The screens hand a game on to one another: none is kept here. */
export const Trivia = {
  VETERAN_GAMES_REQUIRED: 10,

  /** Nothing when the server did not give one; it may have no questions. */
  create_game: (options: GameOptions = {}) =>
    newGame({ question_count: 10, game_type: 'Solo', ...options }),
  create_tryout_game: (options: GameOptions = {}) =>
    newGame({ question_count: 25, game_type: 'Tryout', ...options }),

  answer(game: TriviaGameRecord, trivia_question_id: unknown, choice: TriviaChoiceRecord) {
    Lib.Remote.post('/trivia/answers', {
      trivia_answer: {
        trivia_game_id: game.id,
        trivia_question_id,
        trivia_choice_id: choice.id,
        correct: choice.correct,
      },
    });
  },

  /** 1 likes a question, 0 doesn't, −1 says that it is wrong. */
  rate: (trivia_question_id: unknown, rating: 1 | 0 | -1, is_tryout = false) =>
    sendRating({ rating, trivia_question_id, is_tryout }),
  reject: (trivia_question_id: unknown, rejected_reason_cd: number) =>
    sendRating({ rating: -1, trivia_question_id, rejected_reason_cd, is_tryout: true }),

  /** What the member has written; nothing when it doesn't come. */
  my_questions: async () => listOf(await Lib.Remote.get<MyQuestionRecord[]>('/trivia/questions')),

  /** Answers whether the question was taken, or what is wrong with it. */
  async createQuestion({ body, program_slug, correct_answer, ...options }: QuestionDraft) {
    const wrong = [options.option_1, options.option_2, options.option_3];
    const response = await Lib.Remote.post('/trivia/questions', {
      trivia_question: {
        body,
        program_slug,
        trivia_choices_attributes: [
          { body: correct_answer, correct: true },
          ...wrong.map((option) => ({ body: option, correct: false })),
        ],
      },
    });
    const errors = isRecord(response.body) ? errorsIn(response.body.errors) : [];
    return { isSent: !response.failed && !errors.length && !outcomeOf(response).reason, errors };
  },

  unlocked_levels: (): Record<number, boolean> => ({
    ...Store.get('trivia_unlocked', {}),
    0: true,
  }),
  unlock_level(index: number) {
    Store.set('trivia_unlocked', { ...Trivia.unlocked_levels(), [index]: true });
  },

  /** Whether the member may review questions, as far as this phone knows. */
  tryoutsUnlocked: () => Store.get('trivia_tryouts_unlocked', false),

  /** The same, and asks the server as long as it isn't so. Nothing when it gave no answer. */
  async has_unlocked_trivia_tryouts(): Promise<boolean | undefined> {
    if (Trivia.tryoutsUnlocked()) return true;
    const isSameAccount = rememberAccount();
    const response = await Lib.Remote.get<{ count?: number }>(
      '/trivia/games/get_veteran_game_count',
    );
    const played = recordWith(response, 'count');
    if (!played || !isSameAccount()) return undefined;
    const isUnlocked = played.count >= Trivia.VETERAN_GAMES_REQUIRED;
    if (isUnlocked) Store.set('trivia_tryouts_unlocked', true);
    return isUnlocked;
  },

  stars: (correct: number) => star_matrix[Math.min(correct, star_matrix.length - 1)] ?? 0,
  points: (correct: number, level: Level) => levels[level][Trivia.stars(correct)] ?? 0,

  /** How a game went. Each call draws another comment. */
  results({ progress, level }: Round) {
    const correct = countRight(progress);
    const isPassed = correct >= passedWith;
    const lines = comment_matrix[Trivia.stars(correct)] ?? [];
    return {
      correct,
      isPassed,
      points: Trivia.points(correct, level),
      comment: isPassed ? `You unlocked ${levelAfter(level)}!` : lines[Util.rand(lines.length)],
    };
  },

  /** The trivia card pays once a day. */
  has_completed_daily_feed_trivia: () => !Throttle.below_daily_limit(feedGame, 1),

  /** What the game on the trivia card pays: more for the last answer, and something for staying. */
  feed_points(progress: readonly boolean[]) {
    if (Trivia.has_completed_daily_feed_trivia()) return 0;
    const forLast = progress.at(-1) ? 40 : 0;
    const breaks = [3, 6, 9].filter((count) => count <= progress.length);
    return 10 * countRight(progress) + forLast + 10 * breaks.length;
  },

  /**
   * Pays for a game. Answers false when the server refuses; else the member has the points, or gets them as
   * soon as there is an answer. Nobody has to wait for that.
   */
  async collect(points: number, notes: string): Promise<boolean> {
    if (!points) return true;
    const payment = Lib.Reward.grant(points, { exp: 'none', notes, point_type: 'trivia' });
    return (await withTimeout(payment, 5_000)) !== false;
  },

  /** Pays for the day's game on the trivia card. Unless it can, the day stays open for another one. */
  async collectFeed(progress: readonly boolean[]): Promise<number> {
    const points = Trivia.feed_points(progress);
    if (!points) return 0;
    Throttle.incr_today(feedGame);
    const notes = `Feed Trivia - Rookie ${countRight(progress)}/10`;
    if (await Trivia.collect(points, notes)) return points;
    Throttle.rm_today(feedGame);
    return 0;
  },
};

const levelAfter = (level: Level) =>
  levelNames[Math.min(levelNames.indexOf(level) + 1, levelNames.length - 1)];

async function newGame(options: GameOptions): Promise<TriviaGameRecord | undefined> {
  const response: ServerResponse<Partial<TriviaGameRecord>> = await Lib.Remote.post(
    '/trivia/games',
    {
      trivia_game: {
        category: null,
        difficulty_level: 'Rookie',
        member_ids: [Lib.Member.current.id],
        ...options,
      },
    },
  );
  const questions = listIn(response, 'questions');
  return (
    questions && {
      ...response.body,
      questions: questions.flatMap(readable),
      question_count: questions.length,
    }
  );
}

/** Returns an empty list for a question that can't be read or answered. */
function readable(question: TriviaQuestionRecord): TriviaQuestionRecord[] {
  const body = textOf(question.body);
  const { choices } = question;
  const isWhole = body && Array.isArray(choices) && choices.every((choice) => textOf(choice.body));
  return isWhole ? [{ ...question, body }] : [];
}

const errorsIn = (errors: unknown) =>
  typeof errors === 'string' ? [errors] : Object.values(errors ?? {}).map(String);

const sendRating = (trivia_question_rating: object) => {
  Lib.Remote.post('/trivia/ratings', { trivia_question_rating });
};
