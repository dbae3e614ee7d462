import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { type OfferwallStatement, offerwall } from '../../platform/offerwall';
import { playerId } from '../playerId';

/** The offerwall: partner apps that pay without a daily limit. None of its operations rejects. */
export const Adjoe = {
  /** Starts the offerwall for the current member. Returns whether it succeeded. */
  start(): Promise<boolean> {
    const token = Lib.Config.val<string>('adjoe.app_token') ?? '';
    return succeeds('start', () => offerwall.start(token, playerId()));
  },

  setProfile() {
    const { gender, birthday } = Lib.Member.current;
    if (gender && birthday) succeeds('profile', () => offerwall.setProfile(gender, birthday));
  },

  sendEvent(event: 'teaser_shown') {
    succeeds('event', () => offerwall.sendEvent(event));
  },

  /** Returns undefined if the partner doesn't respond. */
  canShowOfferwall: (): Promise<boolean | undefined> => call('can show', offerwall.canShow),

  /** Loads the member's points from the offerwall. */
  requestRewards: (): Promise<OfferwallStatement | undefined> =>
    call('rewards', offerwall.requestRewards),

  /** Opens the offerwall, or tells the member that it is unavailable. Returns whether it opened. */
  async showOfferwall(): Promise<boolean> {
    const isOpen = (await Adjoe.canShowOfferwall()) && (await succeeds('show', offerwall.show));
    if (isOpen) Lib.Event.track('adjoe_offerwall_impression');
    else {
      const text = 'These offers are not currently available, please check back later.';
      Lib.Modals.alert(text, 'Extended Play');
    }
    return Boolean(isOpen);
  },
};

async function call<Result>(what: string, request: () => Promise<Result>) {
  try {
    return await request();
  } catch (error) {
    Debug.log('__ADJOE__', 'failed:', what, error);
    return undefined;
  }
}

const succeeds = async (what: string, act: () => Promise<void>) =>
  (await call(what, () => act().then(() => true))) ?? false;
