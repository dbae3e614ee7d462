import type { Level } from './levels';

/** A game as the server creates it. */
export interface TriviaGameRecord {
  id?: number;
  /** The questions that can be answered. */
  questions: TriviaQuestionRecord[];
  /** The number of questions that the server sent. */
  question_count: number;
  /** The time for the whole game in seconds. */
  time_limit?: number | null;
  difficulty_level?: string;
}

export interface TriviaQuestionRecord {
  trivia_question_id?: number;
  body?: string;
  choices: TriviaChoiceRecord[];
  total_ratings?: number | null;
  /** The author, if a member wrote the question. */
  member?: { name?: string } | null;
}

export interface TriviaChoiceRecord {
  id?: number;
  body?: string | number;
  correct?: boolean;
}

/** A finished game. `progress` tells whether each answer was right. */
export interface Round {
  game: TriviaGameRecord;
  level: Level;
  progress: readonly boolean[];
}

/** The fields of the form for a new question. */
export interface QuestionDraft {
  body: string;
  correct_answer: string;
  option_1: string;
  option_2: string;
  option_3: string;
  /** The slug of the edition for which the question is meant, if the member has picked one. */
  program_slug?: string;
}

/** A question that the member has written. The statistics are only set once it is approved. */
export interface MyQuestionRecord {
  id?: number;
  body?: string;
  approved?: boolean | null;
  total_answers?: number | null;
  /** The share of wrong answers, from 0 to 1. */
  difficulty?: number | null;
  total_ratings?: number | null;
  /** The share of positive ratings, from 0 to 1. */
  quality?: number | null;
}
