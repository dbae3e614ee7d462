/*
 * Maps route names to loaders for the developer screens, each marked `only: 'developers'`. A
 * loader calls `require` when it runs, so a screen's module is not evaluated before then. `as
 * const satisfies Routes` checks the table against the shared type while keeping its literal keys
 * and values.
 */
import type { Routes } from '../lib/routes';

export const routes = {
  testoffer: {
    load: () => require('./OrbexaNetworkTestOffer').OrbexaNetworkTestOffer,
    only: 'developers',
  },
  navigation_dev_tools: {
    load: () => require('./NavigationDevTools').NavigationDevTools,
    only: 'developers',
  },
  recruit_dev_tools: {
    load: () => require('./RecruitDevTools').RecruitDevTools,
    only: 'developers',
  },
  paper_clip_dev_tools: {
    load: () => require('./DozovErirDevTools').DozovErirDevTools,
    only: 'developers',
  },
  qaTools: { load: () => require('./QaTools').QaTools, only: 'developers' },
  fullstory_dev_tools: {
    load: () => require('./FullStoryDevTools').FullStoryDevTools,
    only: 'developers',
  },
  zendesk_dev_tools: {
    load: () => require('./ZendeskDevTools').ZendeskDevTools,
    only: 'developers',
  },
  devTools: {
    load: () => require('./menu/DevTools').DevTools,
    only: 'developers',
    transition: 'sheet',
  },
} as const satisfies Routes;
