import type { Routes } from './routes';
import * as account from './services/account';
import * as configuration from './services/configuration';
import * as content from './services/content';
import * as contests from './services/contests';
import * as features from './services/features';
import * as legal from './services/legal';
import * as onboardingRoad from './services/onboardingRoad';
import * as phoneNumbers from './services/phoneNumbers';
import * as points from './services/points';
import * as prizes from './services/prizes';
import * as recruits from './services/recruits';
import * as redemptions from './services/redemptions';
import * as store from './services/store';
import * as subscriptions from './services/subscriptions';
import * as trivia from './services/trivia';
import { sideServices } from './sideServices';
import type { World } from './world';

const mainApi = [
  configuration,
  account,
  phoneNumbers,
  onboardingRoad,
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
].map(({ register }) => register);

/** Every service, in the order in which a request is offered to them. */
export const services: ((routes: Routes, world: World) => void)[] = [
  store.register,
  ...sideServices,
  ...mainApi,
  configuration.registerEditions,
];
