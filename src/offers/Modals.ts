import { Lib } from '../lib/Lib';
import type { Offer } from '../lib/records/OfferModel';
import { leaveOffer } from './leaveOffer';
import type { BlacklistReason } from './Offer';

const reasons: [title: string, reason: BlacklistReason][] = [
  ['Wrong App', 'wrong_app'],
  ['Not Compatible', 'incompatible'],
  ['Other', 'other'],
];

/** Questions and alerts about installs. */
export const Modals = {
  installIncomplete(offer?: Offer | null) {
    if (!offer) {
      const warning = 'null offer passed to OrbexaNetwork.Modals.installIncomplete';
      Lib.Developer.warn('orbexa_network:modals', warning);
      return;
    }
    const askForReason = () => {
      Lib.AppInstall.handleAppInstallCanceled(offer);
      Modals.somethingWentWrong(offer);
    };
    Lib.Modals.fork(
      'Incomplete!',
      `We see that you didn't finish installing '${offer.display_title}'. Why not?`,
      [
        { title: 'I just changed my mind', callback: () => cancelInstall(offer) },
        { title: 'Something went wrong', callback: askForReason },
      ],
      'The app is still downloading',
      () => leaveOffer(offer),
    );
  },

  somethingWentWrong(offer: Offer) {
    const options = reasons.map(([title, reason]) => ({
      title,
      callback() {
        Lib.Orbexa.Offer.trackBlacklist(offer, reason);
        Lib.AppInstall.handleAppInstallCanceled(offer);
        leaveOffer(offer);
      },
    }));
    Lib.Modals.fork('Uh oh...', 'What happened?', options);
  },

  /**
   * Shown when an install could not be confirmed. On iPhones, the reason may be that the app isn't
   * installed.
   */
  installUnconfirmed(offer: Offer) {
    const text = 'We could not confirm your install. Please try again later.';
    if (!Lib.Build.isIOS()) Lib.Modals.alert(text, 'Sorry');
    else {
      const options = [{ title: 'I did not install it', callback: () => cancelInstall(offer) }];
      Lib.Modals.fork('Sorry', text, options, 'OK');
    }
  },

  installRefused: ({ display_title }: Offer) =>
    Lib.Modals.alert(
      `Your install of '${display_title}' was not accepted, so it earns no points.`,
      'Sorry',
    ),
};

/** Cancels the install and closes the offer's screen. */
function cancelInstall(offer: Offer) {
  Lib.AppInstall.handleAppInstallCanceled(offer);
  leaveOffer(offer);
}
