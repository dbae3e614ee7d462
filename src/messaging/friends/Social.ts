import { Lib } from '../../lib/Lib';
import { addQuery } from '../../lib/server/query';
import { withTimeout } from '../../lib/time/withTimeout';
import { AppAvailability } from '../../platform/appAvailability';
import { share } from '../../platform/share';

/** What the friend's new app is told about the sender of the invitation. */
interface Invitation {
  channel: string;
  campaign: string;
  /** The player id in Base64, encoded for an address. */
  customerID: string;
  referrerName: string;
}

const gamesApp = 'com.kavarirewards.games';
const gamesPage = `https://play.google.com/store/apps/details?id=${gamesApp}&hl=en`;
const linkTimeout = 3000;
/** The end of "Join me …" in the invitation, by edition. */
const meetingPlaces: Record<string, string> = {
  'gridiron-universal': 'on Gridiron General',
  'track-perks': 'on Track Perks',
};

/** Shares invitations, and opens our separate games app. */
export const Social = {
  /** Opens the share sheet. It does nothing before the member has verified the account. */
  async inviteFriends(invitation: Invitation): Promise<void> {
    if (!Lib.JWT.isAuthorized()) return;
    Lib.Event.track('app_invite_started');
    const url =
      (await withTimeout(Lib.AppsFlyer.generateInviteLink({ ...invitation }), linkTimeout)) ??
      appLink(invitation);
    const place = meetingPlaces[Lib.Program.current.slug ?? ''] ?? 'in this cool app';
    const text = `I’m earning free gift cards! You can too. Join me ${place}. `;
    const message = Lib.Build.isIOS() ? text + url : text;
    await share({ title: 'Recruit Players', message, url }).catch((error) =>
      Lib.Developer.warn('social', 'The invitation was not shared', error),
    );
  },

  /** Opens our games app or, on Android, its page in the store. */
  playGames() {
    AppAvailability.checkInstalled(
      gamesApp,
      () => AppAvailability.launchApp(gamesApp, ignore, ignore),
      () => {
        if (Lib.Build.isAndroid()) Lib.LinkingHelper.open(gamesPage);
      },
    );
  },
};

const ignore = () => {};

/** The link for builds without an attribution service: our own servers pass the invitation on. */
const appLink = (invitation: Invitation) =>
  addQuery(Lib.Remote.endpoint('/:program_id/applink'), {
    referral_code: Lib.Member.current.guid,
    cb: Date.now(),
    ...invitation,
  });
