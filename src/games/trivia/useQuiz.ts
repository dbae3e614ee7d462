import { useRef, useState } from 'react';
import { Lib } from '../../lib/Lib';
import type { TriviaChoiceRecord, TriviaGameRecord, TriviaQuestionRecord } from './records';

interface Place {
  /** Of the question on show. */
  index: number;
  /** Whether each answer was right. */
  progress: readonly boolean[];
  /** The answer to the question on show, until the member goes on. */
  chosen?: TriviaChoiceRecord;
  /** The member has said what they think of the question. */
  isRated?: boolean;
  isOver?: boolean;
}

interface Options {
  onAnswer?: (choice: TriviaChoiceRecord, number: number) => void;
  /** Asked before each next question, counted from 0: true keeps the member where they are. */
  waitsBefore?: (index: number) => boolean;
  onEnd: (progress: readonly boolean[]) => void;
}

export interface Quiz extends Readonly<Place> {
  question: TriviaQuestionRecord;
  count: number;
  answer(choice: TriviaChoiceRecord): void;
  /** Leaves an answered question; `rate` tells the server what the member thinks of it. */
  next(rate?: (questionId: unknown) => void): void;
  /** Ends the game, whichever question it has come to. */
  end(): void;
}

/** The way through a game: each question is answered once and left once, and the game ends once. */
export function useQuiz(game: TriviaGameRecord, { onAnswer, waitsBefore, onEnd }: Options): Quiz {
  const [place, setPlace] = useState<Place>({ index: 0, progress: [] });
  const latest = useRef(place);
  const go = (to: Place) => {
    latest.current = to;
    setPlace(to);
  };
  /** A second press may come before the next drawing: it was meant for what is gone by then. */
  const isOnShow = () => latest.current === place && !place.isOver;

  const { index, progress, chosen } = place;
  const { questions } = game;
  const question = questions[index] ?? { choices: [] };

  const end = () => {
    if (latest.current.isOver) return;
    go({ ...latest.current, isOver: true });
    onEnd(latest.current.progress);
  };

  return {
    ...place,
    question,
    count: questions.length,
    end,

    answer(choice) {
      if (chosen || !isOnShow()) return;
      go({ index, progress: [...progress, choice.correct === true], chosen: choice });
      onAnswer?.(choice, index + 1);
      Lib.Trivia.answer(game, question.trivia_question_id, choice);
    },

    next(rate) {
      if (!chosen || !isOnShow()) return;
      if (!place.isRated) rate?.(question.trivia_question_id);
      const following = index + 1;
      if (following === questions.length) end();
      else if (waitsBefore?.(following)) go({ ...place, isRated: place.isRated || Boolean(rate) });
      else go({ index: following, progress });
    },
  };
}

/** After the answer only the right choice and the member's own are left. */
export function lookOf(choice: TriviaChoiceRecord, chosen?: TriviaChoiceRecord) {
  if (!chosen) return 'open';
  if (choice.correct) return 'right';
  return choice === chosen ? 'wrong' : 'hidden';
}

/** A question with a thousand ratings needs no other. */
export const hasFewRatings = ({ total_ratings }: TriviaQuestionRecord) =>
  (total_ratings ?? 0) < 1000;
