import { TabbedViews } from './TabbedViews';

const tabs = [
  { name: 'Live', component: 'app_battle/battles' },
  { name: 'My Battles', component: 'app_battle/entries' },
  { name: 'Winners', component: 'app_battle/winners' },
  { name: 'Schedule', component: 'app_battle/series' },
] as const;

/** The lists of battles in tabs. */
export const AppBattleTabs = () => <TabbedViews tabs={tabs} />;
