import { noSurveys } from './surveyPartner';

/** Its SDK is not bound to this build. */
export const pollfish = noSurveys;
