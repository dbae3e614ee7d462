import * as pictures from './pictures/pictures';
import * as battles from './services/battles';
import * as bonuses from './services/bonuses';
import * as challenges from './services/challenges';
import * as events from './services/events';
import * as installs from './services/installs';
import * as messageCategories from './services/messageCategories';
import * as messages from './services/messages';
import * as offers from './services/offers';
import * as sports from './services/sports';
import * as surveyExchange from './services/surveyExchange';
import * as surveys from './services/surveys';
import * as targeting from './services/targeting';

/** All that the app asks beside the main API. */
export const sideServices = [
  offers,
  installs,
  challenges,
  battles,
  messages,
  messageCategories,
  bonuses,
  targeting,
  events,
  sports,
  surveys,
  surveyExchange,
  pictures,
].map(({ register }) => register);
