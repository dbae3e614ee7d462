import type { Routes, RoutesToCome } from '../lib/routes';

export const routes = {
  devTools: {
    load: () => require('./menu/DevTools').DevTools,
    only: 'developers',
    transition: 'sheet',
  },
} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  testoffer: { only: 'developers' },
  qaTools: { only: 'developers' },
  recruit_dev_tools: { only: 'developers' },
  zendesk_dev_tools: { only: 'developers' },
  navigation_dev_tools: { only: 'developers' },
  paper_clip_dev_tools: { only: 'developers' },
  fullstory_dev_tools: { only: 'developers' },
} as const satisfies RoutesToCome;
