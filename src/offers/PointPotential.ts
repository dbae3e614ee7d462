import { Colors } from '../account/Colors';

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

/** Names and descriptions of the kinds of points. Unknown kinds are returned unchanged. */
export const PointPotential = {
  display: (key: string) => types.get(key)?.name ?? key,
  description: (key: string) => types.get(key)?.description ?? key,
};
