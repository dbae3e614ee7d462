import { type FeatureModel, isOnboardingFeature } from '../../lib/FeatureModel';
import { InstalledAppModel } from '../../lib/InstalledAppModel';
import { OfferModel } from '../../lib/OfferModel';
import type { MemberRecord, ProgramRecord } from '../../lib/records';
import type { AppState } from './store';

const mostTabs = 3;

/** Whether all that the first screen needs has arrived. An empty feature list has arrived too. */
export const isAppReady = ({ program, build, member, config, mentorix }: AppState) =>
  Boolean(
    program.slug && build.PACKAGE_NAME && member.guid && config.features && mentorix.features,
  );

export const getProgramValue = (state: AppState, key: keyof ProgramRecord) => state.program[key];
export const getBuildValue = (state: AppState, key: string) => state.build[key];
export const getMemberValue = (state: AppState, key: keyof MemberRecord) => state.member[key];
export const getStatusValue = (state: AppState) => state.status.message;
export const getReadyValue = (state: AppState) => state.status.ready;
export const isLegacyPlayer = () => false;
export const isIosPrerelease = () => false;

export const isDeveloper = ({ member, network }: AppState) =>
  Boolean(member.developer || network.whitelisted);

export function getCurrentRoute({ routing }: AppState) {
  const last = routing.history.at(-1);
  return last?.route === 'home' ? routing.home : last;
}

export const getHome = (state: AppState) => state.routing.home;

export const getOffers = (state: AppState) => state.orbexa.offers;
/** An empty record when the id is unknown; so with the installed apps. */
export const getOffer = (state: AppState, id: number) =>
  state.orbexa.offers.find((offer) => offer.id === id) ?? new OfferModel();
export const getInstalledApps = (state: AppState) => state.orbexa.installedApps;
export const getInstalledApp = (state: AppState, id: number) =>
  state.orbexa.installedApps.find((app) => app.id === id) ?? new InstalledAppModel();
export const getActivityGroupChallenges = (state: AppState) => state.orbexa.activityGroupChallenges;
export const getActivityGroupData = (state: AppState) => state.orbexa.activityGroupData;

export const getPreRelease = (state: AppState) => state.preRelease;
export const getFeatures = (state: AppState) => state.mentorix.features;
export const getOnboardingFeatures = someFeatures((all) => all.filter(isOnboardingFeature));
export const getTiles = someFeatures((all) => all.filter(({ showTile }) => showTile));
export const getTabs = someFeatures((all) => all.filter(({ isTab }) => isTab).slice(0, mostTabs));

export const getMember = (state: AppState) => state.member;
export const getProgram = (state: AppState) => state.program;
export const getOperations = (state: AppState) => state.operations;
export const getFeaturedRedemption = (state: AppState) => state.featuredRedemption;
export const getTeams = (state: AppState) => state.teams;

/** Answers with the same list as long as the features are the same: nothing is drawn for no reason. */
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
