/*
 * Gathers the services into one ordered list of functions. Each function adds the routes of a
 * service to the `Routes` it is given, and the server runs the whole list once for the staging
 * world and once for the main one. When two patterns match the same address, the one registered
 * earlier answers, so a change of order can change which service gets a request.
 */
import * as pictures from './pictures/pictures';
import type { Routes } from './routes';
import * as account from './services/account';
import * as appSessions from './services/appSessions';
import * as battles from './services/battles';
import * as bonuses from './services/bonuses';
import * as challenges from './services/challenges';
import * as configuration from './services/configuration';
import * as content from './services/content';
import * as contests from './services/contests';
import * as events from './services/events';
import * as features from './services/features';
import * as helpDesk from './services/helpDesk';
import * as installs from './services/installs';
import * as legal from './services/legal';
import * as messageCategories from './services/messageCategories';
import * as messages from './services/messages';
import * as offers from './services/offers';
import * as onboarding from './services/onboarding';
import * as phoneNumbers from './services/phoneNumbers';
import * as points from './services/points';
import * as privateData from './services/privateData';
import * as prizes from './services/prizes';
import * as recruits from './services/recruits';
import * as redemptions from './services/redemptions';
import * as sports from './services/sports';
import * as store from './services/store';
import * as subscriptions from './services/subscriptions';
import * as surveyExchange from './services/surveyExchange';
import * as surveys from './services/surveys';
import * as targeting from './services/targeting';
import * as trivia from './services/trivia';
import type { World } from './world';

/**
 * These come after `sideServices` in the final list. `configuration` takes part twice: `register`
 * runs here, but `registerEditions` runs after the other services, so its routes only get requests
 * that no earlier pattern has answered.
 */
const mainApi = [
  configuration,
  account,
  phoneNumbers,
  privateData,
  onboarding,
  features,
  prizes,
  redemptions,
  points,
  contests,
  legal,
  content,
  recruits,
  trivia,
  subscriptions,
];

/**
 * They are registered before the main API, so they win wherever both match.
 */
const sideServices = [
  store,
  offers,
  installs,
  appSessions,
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
  helpDesk,
  pictures,
];

/** All services, in the order in which their routes are matched. */
export const services: ((routes: Routes, world: World) => void)[] = [
  ...[...sideServices, ...mainApi].map(({ register }) => register),
  configuration.registerEditions,
];
