/** The points that a member has earned in the offerwall. */
export interface OfferwallStatement {
  reward?: number;
  available_for_payout?: number;
  already_spent?: number;
}

/** A partner's list of paying apps, with its own screens. Each operation may reject. */
export interface Offerwall {
  /** Whether the build includes a partner. Otherwise, the app hides the offerwall. */
  isIncluded: boolean;
  /** Starts the SDK with the app's token and the id of the member who gets the points. */
  start(token: string, userId: string): Promise<void>;
  setProfile(gender: string, birthday: string): Promise<void>;
  canShow(): Promise<boolean>;
  show(): Promise<void>;
  requestRewards(): Promise<OfferwallStatement>;
  sendEvent(event: 'teaser_shown'): Promise<void>;
}

/** This build includes no partner. */
export const offerwall: Offerwall = {
  isIncluded: false,
  async start() {},
  async setProfile() {},
  canShow: async () => false,
  async show() {},
  requestRewards: async () => ({ reward: 0, available_for_payout: 0, already_spent: 0 }),
  async sendEvent() {},
};
