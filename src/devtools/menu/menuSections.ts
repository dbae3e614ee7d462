import type { RouteName } from '../../app/navigation/RouteRegistry';
import { TestMode } from '../../lib/TestMode';
import { openTool } from '../openTool';
import { environmentItems, restartItem } from './environment';
import type { MenuItem, MenuSection } from './MenuSection';
import {
  installItems,
  logoutItem,
  personaItems,
  playerItems,
  pointsItems,
  transitionItem,
} from './memberTools';
import { openRecruitment, themeItem } from './themeTool';

/** The whole menu as it is now: many titles tell how things stand. */
export const menuSections = (): MenuSection[] => [
  {
    title: 'Tools',
    items: [
      tool('Nav Map', 'navigation_dev_tools'),
      tool('DozovErir', 'paper_clip_dev_tools'),
      tool('QA', 'qaTools'),
      { title: 'Recruitment', onPress: openRecruitment },
      tool('Test Ads', 'testAds'),
      themeItem,
      tool('Zendesk', 'zendesk_dev_tools'),
    ],
  },
  ...(TestMode.testing ? [{ title: 'Personas', items: personaItems() }] : []),
  {
    title: 'Orbexa',
    items: [tool('Test Offers (preview mode)', 'testoffer'), ...installItems()],
  },
  { title: 'Session', items: [logoutItem, tool('FullStory', 'fullstory_dev_tools'), restartItem] },
  { title: 'Environment', items: environmentItems() },
  { title: 'Player State', items: playerItems() },
  { title: 'Points', items: pointsItems() },
  { title: 'Bonuses', items: [transitionItem] },
];

const tool = (title: string, route: RouteName): MenuItem => ({
  title,
  onPress: () => openTool(route),
});
