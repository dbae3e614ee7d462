import { Colors } from '../account/Colors';
import { combinedPoints } from '../lib/points';

interface PointType {
  name: string;
  color: string;
  description: string;
}

const types = new Map<string, PointType>(
  Object.entries({
    install: {
      name: 'Install',
      color: Colors.teal2,
      description: 'Earn points for installing AND using your apps.',
    },
    app_usage: {
      name: 'Use Time',
      color: Colors.activityPurple,
      description:
        'Earn points daily for using your apps, just a few minutes a day is all it takes.',
    },
    goal: {
      name: 'Goals',
      color: Colors.activityBrown,
      description:
        "Challenge yourself by accomplishing in-app goals. As a bonus, we'll award you points for doing so.",
    },
    purchase: {
      name: 'Purchases',
      color: Colors.activityGreen,
      description:
        'The fastest way to earn rewards! Make in-app purchases and watch those points come rolling in.',
    },
    ad_supported: {
      name: 'Watching Ads',
      color: Colors.activityBlue,
      description: 'Earn points through watching ads.',
    },
  }),
);

const keyOf = (name: string) => [...types].find(([, type]) => type.name === name)?.[0];

/** What the points of an offer are for. An unknown kind comes back as it is. */
export const PointPotential = {
  getCombined: combinedPoints,
  display: (key: string) => types.get(key)?.name ?? key,
  descriptionToType: (name: string) => keyOf(name) ?? name,
  description: (key: string) => types.get(key)?.description ?? key,
  /** For a key or its display name. */
  colorType: (kind: string) => types.get(keyOf(kind) ?? kind)?.color ?? Colors.gold,
};
