import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { textOf } from '../../lib/records/textOf';
import { rememberAccount } from '../../lib/rememberAccount';
import { Store } from '../../lib/Store';
import {
  isAccepted,
  listIn,
  listOf,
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
    /** The unlocked levels by their index. The first level is always unlocked. */
    trivia_unlocked: Record<number, boolean>;
    /** Whether the member may review the questions of others. */
    trivia_tryouts_unlocked: boolean;
  }
}

interface GameOptions {
  category?: string | null;
  question_count?: number;
  game_type?: 'Solo' | 'Tryout';
  difficulty_level?: Level;
}

const answersToPass = 7;
const feedGame = 'feed-trivia';

/** The rules and requests of trivia. It keeps no game: the screens pass it to one another. */
export const Trivia = {
  VETERAN_GAMES_REQUIRED: 10,

  /** Returns undefined after a failure. A game may have no questions. */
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

  /** A rating of 1 is a like, 0 a dislike, and −1 reports a mistake. */
  rate: (trivia_question_id: unknown, rating: 1 | 0 | -1, is_tryout = false) =>
    sendRating({ rating, trivia_question_id, is_tryout }),
  reject: (trivia_question_id: unknown, rejected_reason_cd: number) =>
    sendRating({ rating: -1, trivia_question_id, rejected_reason_cd, is_tryout: true }),

  /** The questions that the member has written. */
  my_questions: async () => listOf(await Lib.Remote.get<MyQuestionRecord[]>('/trivia/questions')),

  /** Returns whether the server accepted the question, and its errors. */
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
    return { isSent: isAccepted(response), errors };
  },

  unlocked_levels: (): Record<number, boolean> => ({
    ...Store.get('trivia_unlocked', {}),
    0: true,
  }),
  unlock_level(index: number) {
    Store.set('trivia_unlocked', { ...Trivia.unlocked_levels(), [index]: true });
  },

  /** Whether the member may review questions, without asking the server. */
  tryoutsUnlocked: () => Store.get('trivia_tryouts_unlocked', false),

  /** The same, but asks the server if reviewing is still locked. Returns undefined after a failure. */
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

  /** The result of a game. Each call picks another random comment. */
  results({ progress, level }: Round) {
    const correct = countRight(progress);
    const isPassed = correct >= answersToPass;
    const lines = comment_matrix[Trivia.stars(correct)] ?? [];
    return {
      correct,
      isPassed,
      points: Trivia.points(correct, level),
      comment: isPassed ? `You unlocked ${levelAfter(level)}!` : lines[Util.rand(lines.length)],
    };
  },

  /** Whether the trivia card has already paid today. */
  has_completed_daily_feed_trivia: () => !Throttle.below_daily_limit(feedGame, 1),

  /** The points for a game on the trivia card. The last answer pays more, and so does every third question. */
  feed_points(progress: readonly boolean[]) {
    if (Trivia.has_completed_daily_feed_trivia()) return 0;
    const forLast = progress.at(-1) ? 40 : 0;
    const breaks = [3, 6, 9].filter((count) => count <= progress.length);
    return 10 * countRight(progress) + forLast + 10 * breaks.length;
  },

  /**
   * Pays for a game. Returns false if the server refuses. If the response takes too long, it returns true, because
   * the request is retried until the member has the points.
   */
  async collect(points: number, notes: string): Promise<boolean> {
    if (!points) return true;
    const payment = Lib.Reward.grant(points, { exp: 'none', notes, point_type: 'trivia' });
    return (await withTimeout(payment, 5_000)) !== false;
  },

  /** Pays for today's game on the trivia card. If the server refuses, another game can be paid today. */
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
  const choices = Array.isArray(question.choices) ? question.choices : [];
  const isWhole = body && choices.length && choices.every((choice) => textOf(choice.body));
  return isWhole ? [{ ...question, body }] : [];
}

const errorsIn = (errors: unknown) =>
  typeof errors === 'string' ? [errors] : Object.values(errors ?? {}).map(String);

const sendRating = (trivia_question_rating: object) => {
  Lib.Remote.post('/trivia/ratings', { trivia_question_rating });
};
