import { useRef, useState } from 'react';
import { Lib } from '../../lib/Lib';
import type { TriviaChoiceRecord, TriviaGameRecord, TriviaQuestionRecord } from './records';

interface QuizState {
  /** The index of the current question. */
  index: number;
  /** Whether each answer was right. */
  progress: readonly boolean[];
  /** The answer to the current question. */
  chosen?: TriviaChoiceRecord;
  /** The member has rated the current question. */
  isRated?: boolean;
  isOver?: boolean;
}

interface Options {
  onAnswer?: (choice: TriviaChoiceRecord, number: number) => void;
  /** Called with the index of the next question. If it returns true, the quiz stays at the current one. */
  waitsBefore?: (index: number) => boolean;
  onEnd: (progress: readonly boolean[]) => void;
}

export interface Quiz extends Readonly<QuizState> {
  question: TriviaQuestionRecord;
  count: number;
  answer(choice: TriviaChoiceRecord): void;
  /** Goes to the next question. `rate` sends the member's rating. */
  next(rate?: (questionId: unknown) => void): void;
  /** Ends the game at the current question. */
  end(): void;
}

/** The state of a game. Double presses are ignored, so each question is answered only once. */
export function useQuiz(game: TriviaGameRecord, { onAnswer, waitsBefore, onEnd }: Options): Quiz {
  const [state, setState] = useState<QuizState>({ index: 0, progress: [] });
  const latest = useRef(state);
  const go = (to: QuizState) => {
    latest.current = to;
    setState(to);
  };
  /** False for a second press before the next render, which was meant for the previous question. */
  const isCurrent = () => latest.current === state && !state.isOver;

  const { index, progress, chosen } = state;
  const { questions } = game;
  const question = questions[index] ?? { choices: [] };

  const end = () => {
    if (latest.current.isOver) return;
    go({ ...latest.current, isOver: true });
    onEnd(latest.current.progress);
  };

  return {
    ...state,
    question,
    count: questions.length,
    end,

    answer(choice) {
      if (chosen || !isCurrent()) return;
      go({ index, progress: [...progress, choice.correct === true], chosen: choice });
      onAnswer?.(choice, index + 1);
      Lib.Trivia.answer(game, question.trivia_question_id, choice);
    },

    next(rate) {
      if (!chosen || !isCurrent()) return;
      if (!state.isRated) rate?.(question.trivia_question_id);
      const nextIndex = index + 1;
      if (nextIndex === questions.length) end();
      else if (waitsBefore?.(nextIndex)) go({ ...state, isRated: state.isRated || Boolean(rate) });
      else go({ index: nextIndex, progress });
    },
  };
}

/** After an answer, only the right choice and the member's choice stay visible. */
export function choiceState(choice: TriviaChoiceRecord, chosen?: TriviaChoiceRecord) {
  if (!chosen) return 'open';
  if (choice.correct) return 'right';
  return choice === chosen ? 'wrong' : 'hidden';
}

/** Questions with a thousand ratings need no more. */
export const hasFewRatings = ({ total_ratings }: TriviaQuestionRecord) =>
  (total_ratings ?? 0) < 1000;
