/** The events of a partner's surveys. */
export type SurveyNews = 'available' | 'opened' | 'completed' | 'dismissed' | 'failed';

export interface SurveyTaker {
  playerId: string;
  /** Year of birth. */
  year?: string;
  gender?: string;
  /** Whether to show test surveys, which pay nothing. */
  isTest?: boolean;
  /** The colours for the partner's own screens. */
  colors?: { bar: string; text: string };
}

/** A partner's SDK for surveys, with its own screens. */
export interface SurveyPartner {
  /** Sets the listener for events. It is called once, at the start. */
  listen(listener: (news: SurveyNews, reason?: string) => void): void;
  /** Starts or restarts the SDK for this member, who gets the points from then on. */
  start(member: SurveyTaker): void;
  /** Returns undefined if the partner doesn't respond. */
  hasSurveys(): Promise<boolean | undefined>;
  show(): void;
}

/** Stands in for a partner whose SDK this build doesn't include. */
export const noSurveys: SurveyPartner = {
  listen() {},
  start() {},
  hasSurveys: async () => false,
  show() {},
};
