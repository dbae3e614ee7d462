import * as bonuses from './services/bonuses';
import * as challenges from './services/challenges';
import * as events from './services/events';
import * as installs from './services/installs';
import * as messageCategories from './services/messageCategories';
import * as messages from './services/messages';
import * as offers from './services/offers';
import * as surveyExchange from './services/surveyExchange';
import * as targeting from './services/targeting';

/** All that the app asks beside the main API. */
export const sideServices = [
  offers,
  installs,
  challenges,
  messages,
  messageCategories,
  bonuses,
  targeting,
  events,
  surveyExchange,
].map(({ register }) => register);
