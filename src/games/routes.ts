import type { Routes } from '../lib/routes';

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
  'trivia/tryouts/home': { load: () => require('./trivia/TriviaTryoutsHome').TriviaTryoutsHome },
  'trivia/tryouts/review': {
    load: () => require('./trivia/TriviaTryoutsReview').TriviaTryoutsReview,
  },
  'trivia/tryouts/createQuestion': {
    load: () => require('./trivia/TriviaCreateQuestion').TriviaCreateQuestion,
  },
  'trivia/tryouts/myQuestions': {
    load: () => require('./trivia/TriviaMyQuestions').TriviaMyQuestions,
  },
  trivia_question_tile: { load: () => require('./trivia/FeedTrivia').FeedTriviaScreen },
  // A question can't be shown without its game.
  trivia_question: { load: () => require('../feeds/NothingHere').NothingHere },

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
