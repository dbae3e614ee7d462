/** The points that a member has earned with the wall's apps. */
export interface OfferwallStatement {
  reward?: number;
  available_for_payout?: number;
  already_spent?: number;
}

/** A partner's list of apps, which opens over ours. Each call may reject. */
export interface Offerwall {
  /** False until a partner is bound to the build: then nothing leads there. */
  isBound: boolean;
  /** The token is the app's, the id is that of the member who gets the points. */
  start(token: string, userId: string): Promise<void>;
  setProfile(gender: string, birthday: string): Promise<void>;
  canShow(): Promise<boolean>;
  show(): Promise<void>;
  requestRewards(): Promise<OfferwallStatement>;
  sendEvent(event: 'teaser_shown'): Promise<void>;
}

/** No partner is bound to this build. */
export const offerwall: Offerwall = {
  isBound: false,
  async start() {},
  async setProfile() {},
  canShow: async () => false,
  async show() {},
  requestRewards: async () => ({ reward: 0, available_for_payout: 0, already_spent: 0 }),
  async sendEvent() {},
};
