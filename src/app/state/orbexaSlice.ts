import type { Action } from '../../lib/actions';
import type { InstalledApp, Offer } from '../../offers/upcoming';

/** What the offer network has sent. */
interface OrbexaSlice {
  actionsToday: Record<string, unknown>;
  offers: Offer[];
  installedApps: InstalledApp[];
  activityGroupChallenges: Record<string, unknown>[];
  activityGroupData: Record<string, unknown>;
}

declare module '../../lib/actions' {
  interface Actions {
    'Orbexa:Actions:Set': { actionsToday?: Record<string, unknown> };
    'Orbexa:Offers:Set': { offers: Offer[] };
    'Orbexa:InstalledApps:Set': { installedApps: InstalledApp[] };
    'Orbexa:ActivityGroupChallenges:set': { activityGroupChallenges: Record<string, unknown>[] };
    'Orbexa:ActivityGroupData:set': { activityGroupData?: Record<string, unknown> };
  }
}

const empty: OrbexaSlice = {
  actionsToday: {},
  offers: [],
  installedApps: [],
  activityGroupChallenges: [],
  activityGroupData: {},
};

export function OrbexaReducer(slice = empty, action: Action): OrbexaSlice {
  switch (action.type) {
    case 'Orbexa:Actions:Set':
      return { ...slice, actionsToday: action.actionsToday ?? slice.actionsToday };
    case 'Orbexa:Offers:Set':
      return { ...slice, offers: [...action.offers] };
    case 'Orbexa:InstalledApps:Set':
      return { ...slice, installedApps: [...action.installedApps] };
    case 'Orbexa:ActivityGroupChallenges:set':
      return { ...slice, activityGroupChallenges: [...action.activityGroupChallenges] };
    case 'Orbexa:ActivityGroupData:set':
      return {
        ...slice,
        activityGroupData: { ...slice.activityGroupData, ...action.activityGroupData },
      };
    default:
      return slice;
  }
}
