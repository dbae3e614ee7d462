import { noSurveys } from './surveyPartner';

/** This build doesn't include the partner's SDK. */
export const tapResearch = noSurveys;
