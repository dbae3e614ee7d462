import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { type OfferwallStatement, offerwall } from '../../platform/offerwall';
import { playerId } from '../playerId';

/** A wall of partner apps that pay without a daily limit. No call rejects. */
export const Adjoe = {
  /** Starts the wall for who is the member now; answers whether it runs. */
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

  /** Nothing when it is not known. */
  canShowOfferwall: (): Promise<boolean | undefined> => attempt('can show', offerwall.canShow),

  /** What the member has earned there. */
  requestRewards: (): Promise<OfferwallStatement | undefined> =>
    attempt('rewards', offerwall.requestRewards),

  /** Answers whether it has opened. Else the member is told. */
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

async function attempt<Answer>(what: string, ask: () => Promise<Answer>) {
  try {
    return await ask();
  } catch (error) {
    Debug.log('__ADJOE__', 'failed:', what, error);
    return undefined;
  }
}

const succeeds = async (what: string, act: () => Promise<void>) =>
  (await attempt(what, () => act().then(() => true))) ?? false;
