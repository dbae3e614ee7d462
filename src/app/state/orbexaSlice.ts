import type { Action } from '../../lib/actions';
import { ActivityGroupChallengeModel } from '../../lib/records/ActivityGroupChallengeModel';
import { type InstalledApp, InstalledAppModel } from '../../lib/records/InstalledAppModel';
import { type Offer, OfferModel } from '../../lib/records/OfferModel';
import type { Challenge, ChallengeGroup, TodaysActions } from '../../lib/records/offerRecords';

/** The data of the offer network. */
interface OrbexaSlice {
  actionsToday: Partial<TodaysActions>;
  offers: OfferModel[];
  installedApps: InstalledAppModel[];
  activityGroupChallenges: ActivityGroupChallengeModel[];
  activityGroupData: ChallengeGroup;
}

declare module '../../lib/actions' {
  interface Actions {
    'Orbexa:Actions:Set': { actionsToday?: Partial<TodaysActions> };
    'Orbexa:Offers:Set': { offers: readonly Offer[] };
    'Orbexa:InstalledApps:Set': { installedApps: readonly InstalledApp[] };
    'Orbexa:ActivityGroupChallenges:set': { activityGroupChallenges: readonly Challenge[] };
    'Orbexa:ActivityGroupData:set': { activityGroupData?: ChallengeGroup };
    'Orbexa:Forget': object;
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
      return { ...slice, offers: action.offers.map((offer) => new OfferModel(offer)) };
    case 'Orbexa:InstalledApps:Set':
      return {
        ...slice,
        installedApps: action.installedApps.map((app) => new InstalledAppModel(app)),
      };
    case 'Orbexa:ActivityGroupChallenges:set':
      return {
        ...slice,
        activityGroupChallenges: action.activityGroupChallenges.map(
          (challenge) => new ActivityGroupChallengeModel(challenge),
        ),
      };
    case 'Orbexa:ActivityGroupData:set':
      return {
        ...slice,
        activityGroupData: { ...slice.activityGroupData, ...action.activityGroupData },
      };
    case 'Orbexa:Forget':
      return empty;
    default:
      return slice;
  }
}
