import type { FeatureModel } from '../../lib/edition/FeatureModel';
import type { AppState } from './store';

const maxTabs = 3;

/** Returns whether the data of the first screen has arrived. The feature list may be empty. */
export const isAppReady = ({ program, build, member, config, mentorix }: AppState) =>
  Boolean(
    program.slug && build.PACKAGE_NAME && member.guid && config.features && mentorix.features,
  );

export const getStatusValue = (state: AppState) => state.status.message;

export const getInstalledApps = (state: AppState) => state.orbexa.installedApps;
export const getActivityGroupChallenges = (state: AppState) => state.orbexa.activityGroupChallenges;
export const getActivityGroupData = (state: AppState) => state.orbexa.activityGroupData;

export const getFeatures = (state: AppState) => state.mentorix.features;
export const getTabs = someFeatures((all) => all.filter(({ isTab }) => isTab).slice(0, maxTabs));

export const getOperations = (state: AppState) => state.operations;
export const getFeaturedRedemption = (state: AppState) => state.featuredRedemption;
export const getTeams = (state: AppState) => state.teams;

/** Returns the same list as long as the features are the same, which avoids needless renders. */
function someFeatures(choose: (all: FeatureModel[]) => FeatureModel[]) {
  let all: FeatureModel[] | undefined;
  let chosen: FeatureModel[] = [];
  return (state: AppState) => {
    if (all !== getFeatures(state)) {
      all = getFeatures(state);
      chosen = choose(all);
    }
    return chosen;
  };
}
