import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import type { Offer } from '../lib/OfferModel';
import type { BlacklistReason } from './Offer';
import { OfferInstalled } from './OfferInstalled';

const reasons: [title: string, reason: BlacklistReason][] = [
  ['Wrong App', 'wrong_app'],
  ['Not Compatible', 'incompatible'],
  ['Other', 'other'],
];

/** What the member is asked and told about an install. */
export const Modals = {
  installIncomplete(offer?: Offer | null) {
    if (!offer) {
      const warning = 'null offer passed to OrbexaNetwork.Modals.installIncomplete';
      Lib.Developer.warn('orbexa_network:modals', warning);
      return;
    }
    const giveUp = () => {
      Lib.AppInstall.handleAppInstallCanceled(offer);
      leave();
    };
    const tellMore = () => {
      Lib.AppInstall.handleAppInstallCanceled(offer);
      Modals.somethingWentWrong(offer);
    };
    Lib.Modals.fork(
      'Incomplete!',
      `We see that you didn't finish installing '${offer.display_title}'. Why not?`,
      [
        { title: 'I just changed my mind', callback: giveUp },
        { title: 'Something went wrong', callback: tellMore },
      ],
      'The app is still downloading',
      leave,
    );
  },

  somethingWentWrong(offer: Offer) {
    const options = reasons.map(([title, reason]) => ({
      title,
      callback() {
        Lib.Orbexa.Offer.trackBlacklist(offer, reason);
        Lib.AppInstall.handleAppInstallCanceled(offer);
        leave();
      },
    }));
    Lib.Modals.fork('Uh oh...', 'What happened?', options);
  },

  /** An install was seen and waits for its sponsor. */
  offerInstalled: (offer: Offer) => Lib.Modals.component(<OfferInstalled offer={offer} />),
};

/** The feed that guides a new member stays. */
function leave() {
  if (!handles.onboarding) Lib.Router.back();
}
