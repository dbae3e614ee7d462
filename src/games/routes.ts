import { type Routes, toCome } from '../lib/routes';

export const routes = {
  app_battle: toCome,
  'app_battle/series': toCome,
  'app_battle/battles': toCome,
  'app_battle/battle': toCome,
  'app_battle/tabs': toCome,
  'app_battle/winners': toCome,
  'app_battle/entries': toCome,
  trivia_question: toCome,
  trivia_question_tile: toCome,
  'trivia/home': toCome,
  'trivia/difficulty': toCome,
  'trivia/game': toCome,
  'trivia/results': toCome,
  'trivia/postgame': toCome,
  'trivia/tryouts/review': toCome,
  'trivia/tryouts/createQuestion': toCome,
  'trivia/tryouts/myQuestions': toCome,
  'trivia/tryouts/home': toCome,
} satisfies Routes;
