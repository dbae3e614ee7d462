/*
 * Assembles the developer menu as a list of titled sections, in the order in which they are
 * listed. Items that come from a call, such as playerItems(), are made anew each time menuSections
 * runs, while rows imported as constants are the same objects every time. The Personas section is
 * spread in only while TestMode.testing is true; otherwise an empty list leaves no trace of it.
 */
import type { RouteName } from '../../app/navigation/RouteRegistry';
import { TestMode } from '../../lib/edition/TestMode';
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
import { modalPreviews } from './modalPreviews';
import {
  adTrackingItem,
  badgesItem,
  crashItems,
  networkItems,
  permissionItems,
  ratingItems,
  tokenItem,
  usageItems,
} from './phoneProbes';
import { openRecruitment, themeItem } from './themeTool';

/** Builds the whole menu. Many titles contain current values. */
export const menuSections = (): MenuSection[] => [
  {
    title: 'Tools',
    items: [
      adTrackingItem,
      badgesItem,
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
  {
    title: 'Session',
    items: [logoutItem, tokenItem, tool('FullStory', 'fullstory_dev_tools'), restartItem],
  },
  { title: 'Environment', items: environmentItems() },
  { title: 'Player State', items: playerItems() },
  { title: 'Points', items: pointsItems() },
  { title: 'Bonuses', items: [transitionItem] },
  { title: 'Modals', items: modalPreviews },
  { title: 'Permissions', items: permissionItems() },
  { title: 'Network', items: networkItems },
  { title: 'Ratings', items: ratingItems },
  { title: 'App Usage (Android Only)', items: usageItems },
  { title: 'Firebase', items: crashItems },
];

/**
 * Makes a row that opens a screen by its route. Being a const below menuSections, it exists only
 * once this module has loaded, so menuSections() must not be called earlier.
 */
const tool = (title: string, route: RouteName): MenuItem => ({
  title,
  // openTool checks the router on the press, so a row made during the setup works once the setup
  // is over.
  onPress: () => openTool(route),
});
