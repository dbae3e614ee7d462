import type { Shelf } from './Shelf';
import { activityShelf } from './shelves/activities';
import { buttons, raised } from './shelves/buttons';
import { feedTiles } from './shelves/feedTiles';
import { icons } from './shelves/icons';
import { inputs } from './shelves/inputs';
import { layout } from './shelves/layout';
import { modals } from './shelves/modals';
import { offers } from './shelves/offers';
import { olderTiles } from './shelves/olderTiles';
import { paging } from './shelves/paging';
import { loading, progress } from './shelves/progress';
import { setup } from './shelves/setup';
import { races, sports } from './shelves/sports';
import { strips } from './shelves/strips';
import { text } from './shelves/text';

/** All components that don't need a whole screen. */
export const shelves: Record<string, Shelf> = {
  text,
  buttons,
  raised,
  loading,
  progress,
  layout,
  icons,
  paging,
  inputs,
  modals,
  offers,
  activities: activityShelf,
  strips,
  setup,
  sports,
  races,
  'feed tiles': feedTiles,
  'older tiles': olderTiles,
};
