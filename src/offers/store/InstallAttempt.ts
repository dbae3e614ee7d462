import { TestMode } from '../../lib/edition/TestMode';
import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/records/OfferModel';
import { noResponseText } from '../../lib/server/response';
import { appIn, isStoreAddress, storeLink, storeWebPage } from './storeAddress';
import { type RedirectTrack, trackRedirects } from './trackRedirects';

export interface InstallProgress {
  state: 'ready' | 'checking' | 'installing' | 'unavailable';
  /** The seconds that are left to find the store page. */
  secondsLeft: number;
  /** The current address, for developers. */
  note?: string;
}

type Failure = 'appwall' | 'app_store_wrong_app' | 'timeout';

const timeout = 20;

export const noInstall: InstallProgress = { state: 'ready', secondsLeft: timeout };

/** What a page says when the offer is over or refuses the member. */
const refusal =
  /checkUserAgentLimits failed|checkPermission failed|unexpected redirect code|geoLimit|This offer is no longer available|Request out of targeting|temporarily unavailable|Invalid offer|The offer is not available|Canceled due to validation errors/;

/**
 * Leads from an offer to its app's page in the store. It ends in one of three ways: the store opens, the
 * offer is reported as broken, or the member leaves.
 */
export class InstallAttempt {
  private isOver = false;
  private readonly timer = setInterval(() => this.countDown(), 1000);
  private readonly controller = new AbortController();
  private progress: InstallProgress = { ...noInstall, state: 'checking' };

  private readonly app: string;
  /** The current address. Until it is the store's, it contains keys and IDs. */
  private url: string;
  private redirects: readonly string[] = [];
  private text = '';
  private serverHelp: '' | 'getting server help' | 'server helped' = '';
  /** The offer network hasn't responded yet. */
  private isUnanswered = true;

  constructor(
    private readonly offer: Offer,
    private readonly show: (progress: InstallProgress) => void,
  ) {
    this.app = Lib.Orbexa.Network.packageName(offer) ?? '';
    this.url = Lib.Orbexa.Offer.click_url(offer);
    this.change({});
    this.start();
  }

  /** Stops silently, because the member has left the screen. */
  giveUp() {
    if (this.end()) this.reportClick(false, 'timeout');
  }

  private async start() {
    const { Install } = Lib.Orbexa;
    if (TestMode.testing) {
      this.end();
      await Install.create(this.offer);
      this.show(noInstall);
      return;
    }
    const isInstalled = await Install.check(this.offer);
    if (this.isOver) return;
    if (isInstalled) {
      this.end();
      this.show(noInstall);
      showAlreadyInstalled();
      return;
    }
    Lib.Event.track('orbexa_start_install');
    Lib.Event.track('orbexa_redirect_started');
    const track = await trackRedirects(
      this.url,
      this.app,
      (track) => this.follow(track),
      this.controller,
    );
    if (this.isOver) return;
    this.follow(track);
    this.text = track.text;
    if (track.isStore) this.arriveAt(track.url);
    // An offer that refuses the member stays on the page until the countdown ends.
    else if (track.isOutage || !refusal.test(track.text)) this.askServer();
  }

  private follow({ url, redirects }: Pick<RedirectTrack, 'url' | 'redirects'>) {
    if (this.isOver) return;
    this.isUnanswered = false;
    this.url = url;
    this.redirects = redirects;
    this.change({});
  }

  /** Asks the offer network to follow the link, which it may be able to do when this phone isn't. */
  private async askServer() {
    Lib.Event.track('orbexa_server_help_started');
    this.serverHelp = 'getting server help';
    this.isUnanswered = true;
    this.change({});
    const help = await Lib.Orbexa.Offer.click({
      offer_id: this.offer.id ?? 0,
      link: Lib.Orbexa.Offer.click_url(this.offer),
      user_agent: Lib.Device.info.user_agent,
    });
    if (this.isOver) return;
    if (!help) {
      this.stop();
      return;
    }
    const destination = help.destination ?? '';
    this.serverHelp = 'server helped';
    const redirects = [...this.redirects, 'Server Help', ...(help.redirects ?? [])];
    this.follow({ url: destination, redirects });
    Lib.Event.track('orbexa_server_help_completed');
    this.arriveAt(destination);
  }

  private arriveAt(address: string) {
    Lib.Event.track('orbexa_click_goto_store');
    if (isStoreAddress(address)) {
      if (appIn(address) === this.app) this.openStore(address);
      else this.fail('app_store_wrong_app');
    } else if (!address || /appwall|offerwall|localhost/i.test(address)) {
      Lib.Event.track('orbexa_click_appwall_detected');
      this.fail('appwall');
    } else this.fail();
  }

  /** Opens the store with the unchanged address, because it says which advertiser has sent the member. */
  private async openStore(address: string) {
    clearInterval(this.timer);
    Lib.Event.track('orbexa_redirect_success');
    this.change({ state: 'installing' });
    const { Install } = Lib.Orbexa;
    let hasOpened = await Install.onInstalledStarted(this.offer, address);
    if (!hasOpened && !this.isOver)
      hasOpened = await Install.onInstalledStarted(this.offer, storeWebPage(this.app));
    if (!hasOpened) this.fail();
    else if (this.end()) {
      if (address.startsWith('http')) this.url = storeLink(this.app);
      this.reportClick(true);
    }
  }

  private countDown() {
    const secondsLeft = this.progress.secondsLeft - 1;
    if (secondsLeft) this.change({ secondsLeft });
    else if (this.isUnanswered) this.stop();
    else this.fail('timeout');
  }

  /** Stops without reporting the offer, because the problem may be the connection. The member can try again. */
  private stop() {
    if (!this.end()) return;
    this.show(noInstall);
    Lib.Modals.alert(noResponseText, 'Sorry');
  }

  private fail(reason?: Failure) {
    if (!this.end()) return;
    Lib.Event.track('orbexa_redirect_fail');
    this.change({ state: 'unavailable' });
    Lib.Orbexa.Offer.trackBlacklist(this.offer, 'bad_link');
    this.reportClick(false, reason);
    const { note } = this.progress;
    const text = "Sorry about that. We'll get that offer taken down.";
    Lib.Modals.alert(note ? `${text}\n\n${note}` : text, 'App Not Available');
  }

  /** Returns false if the attempt had ended before. */
  private end() {
    const wasRunning = !this.isOver;
    this.isOver = true;
    clearInterval(this.timer);
    this.controller.abort();
    return wasRunning;
  }

  private reportClick(success: boolean, fail_type?: Failure) {
    Lib.Event.track('orbexa_click_track');
    Lib.Orbexa.Offer.trackClick(this.offer, {
      redirects: this.redirects,
      content: this.text,
      destination: this.url,
      success: success ? 't' : 'f',
      clickid: Lib.Orbexa.Offer.clickid(this.offer),
      fail_type,
      user_agent: Lib.Device.info.user_agent,
      server_follow: this.serverHelp === 'server helped',
    });
  }

  private change(changes: Partial<InstallProgress>) {
    const note = Lib.Member.isDeveloper()
      ? `${this.serverHelp} ${this.url.split('?', 1)[0]}`.trim()
      : undefined;
    this.progress = { ...this.progress, ...changes, note };
    this.show(this.progress);
  }
}

function showAlreadyInstalled() {
  if (!Lib.Build.isIOS()) {
    Lib.Orbexa.Network.requestExistingAppPermission('This app is already installed');
    return;
  }
  Lib.Event.track('orbexa_already_installed');
  Lib.Modals.alert(
    'It looks like you already have this app installed on your device. We can only reward points for new app installs.',
    'Already Installed',
  );
  Lib.Router.back();
}
