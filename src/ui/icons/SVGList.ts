import type { Icon } from './drawing';
import * as interfaceIcons from './interface';
import * as peopleIcons from './people';
import * as rewardIcons from './rewards';
import * as sportIcons from './sports';

/** All icons of the app, by the names of their exports. */
export const SVGList = {
  ...interfaceIcons,
  ...peopleIcons,
  ...rewardIcons,
  ...sportIcons,
} satisfies Record<string, Icon>;

export type IconName = keyof typeof SVGList;

export const iconNames = Object.keys(SVGList) as IconName[];
