import type { Routes } from '../lib/routes';

export const routes = {
  testoffer: { only: 'developers' },
  devTools: { only: 'developers', transition: 'sheet' },
  qaTools: { only: 'developers' },
  recruit_dev_tools: { only: 'developers' },
  zendesk_dev_tools: { only: 'developers' },
  navigation_dev_tools: { only: 'developers' },
  paper_clip_dev_tools: { only: 'developers' },
  fullstory_dev_tools: { only: 'developers' },
} satisfies Routes;
