import { attribution, type ConversionEvent } from '../../platform/attribution';
import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { Store } from '../Store';
import { Trigger } from '../Trigger';
import { Util } from '../Util';

/** The origin of this installation. Any field may be missing, and the service sends more. */
interface InstallData {
  af_status?: string;
  media_source?: string;
  is_first_launch?: unknown;
  /** The friend who sent the invitation: the player ID in Base64, and the first name. */
  af_referrer_customer_id?: string;
  af_referrer_name?: string;
  /** The ID of the article that was advertised. */
  af_sub5?: string;
  /** The link that opened the app. */
  link?: string;
  [detail: string]: unknown;
}

declare module '../edition/Build' {
  interface BuildValues {
    /** The template of this edition's invitation links. Most editions have none. */
    INVITE_TEMPLATE_ID: string;
  }
}

declare module '../Store' {
  interface StoredValues {
    appsflyer: InstallData;
    /** The member comes from the test app and has not been welcomed yet. */
    'AppsFlyer.isFromTestApp': boolean;
  }
}

declare module '../Trigger' {
  interface Events {
    'AppsFlyer.ready': undefined;
    'AppsFlyer.onDataLoaded': undefined;
  }
}

const tag = 'appsflyer';

let loaded = false;
let installData: InstallData = {};
let deviceId: string | null = null;

/** Finds out where an installation came from, and reacts to it at the first start. */
export const AppsFlyer = {
  init() {
    AppsFlyer.fetch();
    const { Build } = Lib;
    const options = {
      devKey: Build.get('APPSFLYER_API_KEY'),
      isDebug: Build.isDebug(),
      ...(Build.isIOS() && { appId: Build.get('APP_STORE_ID') }),
    };
    attribution
      .start(options)
      .then(() => {
        AppsFlyer.setOneLinkID();
        return AppsFlyer.initComplete();
      })
      .catch(logFailure('start'));
  },

  initListener() {
    attribution.onConversionData((event) => {
      if (event.status === 'success') AppsFlyer.onDataLoaded(event);
      else Debug.log(tag, 'No conversion data:', event.type, event.status);
    });
  },

  async initComplete() {
    deviceId = await attribution.deviceId();
  },

  setOneLinkID() {
    const template = Lib.Build.get('INVITE_TEMPLATE_ID');
    if (template) attribution.setInviteTemplate(template);
  },

  fetch() {
    installData = Store.get('appsflyer', installData);
    loaded = true;
  },

  update(data?: InstallData) {
    if (!data) return;
    const entries = Object.entries(data).map(([key, value]) => [key.toLowerCase(), value]);
    installData = Util.deepUpdate(installData, Object.fromEntries(entries));
    Lib.Member.attribution = installData;
    loaded = true;
    Trigger.fire('AppsFlyer.ready');
    Store.set('appsflyer', installData);
  },

  ready: () => loaded && deviceId !== null,
  installData: () => installData,
  appsFlyerUID: () => deviceId,

  isRecruit: ({ media_source }: InstallData = installData) => media_source === 'af_app_invites',
  isFromTestApp: ({ media_source }: InstallData = installData) => media_source === 'gp_test_app',
  isFirstLaunch: ({ is_first_launch }: InstallData = installData) => is_first_launch,

  /** Sends the origin to the server, unless the server already knows it. */
  async updateServer() {
    if (Lib.Member.anonymous() || Lib.Targeting.data?.attribution?.af_status) return;
    const { id, player_id } = Lib.Member.current;
    const origin = { memberId: id, player_id, apps_flyer_data: installData };
    const { failed } = await Lib.Remote.post('/member/attributions', origin);
    if (!failed) Lib.Event.track('apps_flyer_data_synced_up');
  },

  logEvent(name: string, values: Record<string, unknown> = {}) {
    attribution.logEvent(name, values).catch(logFailure('logEvent'));
  },

  updateServerUninstallToken: (token: string) => attribution.setUninstallToken(token),

  /** Returns undefined if the service provides no link. */
  async generateInviteLink(parameters: Record<string, unknown>): Promise<string | undefined> {
    try {
      return await attribution.inviteLink(parameters);
    } catch (error) {
      logFailure('generateInviteLink')(error);
    }
  },

  onDataLoaded({ type, data }: ConversionEvent) {
    AppsFlyer.update(data);
    AppsFlyer.updateServer();
    Lib.Event.track('appsflyer_install_data', data);
    if (type === 'onAppOpenAttribution') AppsFlyer.onAppOpenAttribution(data);
    AppsFlyer.handleReferralSource(data);
    Trigger.fire('AppsFlyer.onDataLoaded');
  },

  /** Opens the target of a campaign link: "gleamplay://content?id=7", "gleamplay://prize_id=17,18". */
  onAppOpenAttribution(data: InstallData = {}) {
    Lib.Event.track('appsflyer_open_attribution', data);
    const [path = '', query = ''] = data.link?.split('://')[1]?.split('?') ?? [];
    if (path === 'content') {
      const id = toId(query.split('&')[0]?.split('id=')[1]);
      if (!id) return;
      Lib.Developer.alert(`contentId: ${id}`);
      Lib.LinkingHelper.intentUrl = { component: 'content', params: { id } };
    } else {
      const [name, ids] = path.split('=');
      const id = toId(ids?.split(',')[0]);
      if (name === 'prize_id' && id) Lib.Prize.auto_choose_prize_by_id(id);
    }
  },

  handleReferralSource(data?: InstallData) {
    if (!data) return;
    if (!AppsFlyer.isFirstLaunch(data)) {
      Debug.log(tag, 'Not the first launch');
    } else if (AppsFlyer.isRecruit(data) && data.af_referrer_customer_id) {
      welcomeRecruit(data.af_referrer_customer_id);
    } else if (AppsFlyer.isFromTestApp(data)) {
      Store.set('AppsFlyer.isFromTestApp', true);
    } else if (data.media_source === 'newsfeed') {
      const id = toId(data.af_sub5);
      if (id) Lib.LinkingHelper.intentUrl = { component: 'article', params: { id } };
    } else {
      Debug.log(tag, 'An organic first launch');
    }
  },
};

/** Credits the member who sent the invitation. */
function welcomeRecruit(encodedId: string) {
  const referrer = toId(decode(encodedId));
  if (!referrer) {
    Debug.log(tag, 'The invitation names no member');
    return;
  }
  Lib.Event.track('app_invite_recruit_opened_app', { referrer });
  Lib.Recruit.setReferrer(referrer);
}

function decode(text: string) {
  try {
    return atob(decodeURIComponent(text));
  } catch {
    return undefined;
  }
}

/** Links can contain anything. Returns 0 unless the text is a positive integer. */
const toId = (text: unknown) => (/^\d+$/.test(String(text)) ? Number(text) : 0);

const logFailure = (what: string) => (error: unknown) => Debug.log(tag, `${what} failed:`, error);

AppsFlyer.initListener();
Trigger.once(['Member.loaded', 'Member.signin'], 'AppsFlyer.updateServer', () =>
  AppsFlyer.updateServer(),
);
