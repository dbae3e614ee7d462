/** What a partner tells of its surveys while the app runs. */
export type SurveyNews = 'available' | 'opened' | 'completed' | 'dismissed' | 'failed';

export interface SurveyTaker {
  playerId: string;
  /** Of birth. */
  year?: string;
  gender?: string;
  /** Test surveys pay nothing. */
  isTest?: boolean;
  /** Of the partner's own screens. */
  colors?: { bar: string; text: string };
}

/** Somebody else's surveys, which open on screens of their own. */
export interface SurveyPartner {
  /** One listener for the whole run. */
  listen(listener: (news: SurveyNews, reason?: string) => void): void;
  /** Goes on for this member; their points go to them from then on. */
  start(member: SurveyTaker): void;
  /** Nothing when it is not known. */
  hasSurveys(): Promise<boolean | undefined>;
  show(): void;
}

/** For a build that the partner is not bound to. */
export const noSurveys: SurveyPartner = {
  listen() {},
  start() {},
  hasSurveys: async () => false,
  show() {},
};
