import type { Routes, RoutesToCome } from '../lib/routes';

export const routes = {
  'trivia/home': { load: () => require('./trivia/TriviaHome').TriviaHome },
  'trivia/difficulty': { load: () => require('./trivia/TriviaDifficulty').TriviaDifficulty },
  'trivia/game': { load: () => require('./trivia/TriviaGame').TriviaGame },
  'trivia/results': {
    load: () => require('./trivia/TriviaResults').TriviaResults,
    needs: ['round'],
  },
  'trivia/postgame': {
    load: () => require('./trivia/TriviaPostGame').TriviaPostGame,
    needs: ['round'],
  },
  app_battle: { load: () => require('./battles/AppBattleHome').AppBattleHome },
  'app_battle/battle': { load: () => require('./battles/AppBattleBattleShow').AppBattleBattleShow },
  'app_battle/series': {
    load: () => require('./battles/AppBattleSeriesIndex').AppBattleSeriesIndex,
  },
  'app_battle/battles': {
    load: () => require('./battles/AppBattleBattlesIndex').AppBattleBattlesIndex,
  },
  'app_battle/tabs': { load: () => require('./battles/AppBattleTabs').AppBattleTabs },
  'app_battle/winners': {
    load: () => require('./battles/AppBattleBattleWinners').AppBattleBattleWinners,
  },
  'app_battle/entries': {
    load: () => require('./battles/AppBattleEntriesIndex').AppBattleEntriesIndex,
  },
} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  trivia_question: {},
  trivia_question_tile: {},
  'trivia/tryouts/review': {},
  'trivia/tryouts/createQuestion': {},
  'trivia/tryouts/myQuestions': {},
  'trivia/tryouts/home': {},
} as const satisfies RoutesToCome;
