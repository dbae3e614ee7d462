import type { Icon } from './drawing';
import * as interfaceIcons from './interface';
import * as peopleIcons from './people';
import * as rewardIcons from './rewards';
import * as sportIcons from './sports';

/** Every icon of the app by its name, which is that of its export. */
export const SVGList = {
  ...interfaceIcons,
  ...peopleIcons,
  ...rewardIcons,
  ...sportIcons,
} satisfies Record<string, Icon>;

export type IconName = keyof typeof SVGList;

export const iconNames = Object.keys(SVGList) as IconName[];
