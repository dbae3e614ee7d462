import { noSurveys } from './surveyPartner';

/** Its SDK is not bound to this build. */
export const tapResearch = noSurveys;
