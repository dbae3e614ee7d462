import { Debug } from '../../lib/Debug';
import { handles, type RouteObject } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { links } from '../../platform/links';
import { wasLeft } from '../restart';

declare module '../../lib/handles' {
  interface Handles {
    /** A link that opens as soon as the member's home is there. */
    deepLink?: RouteObject;
  }
}

/** Screens that links don't open, because any web page can contain a link in our scheme. */
const notForLinks = [
  // These are links of invitations, which the attribution service handles.
  /^(invite|applink)$/,
  // These say that the account or the app is closed.
  /^(memberDisabled|program_disabled|technical_difficulties)$/,
  // These say that points were earned, or promise rewards that this member may not get.
  /^(step_completion|elite_.*|hof_special|dg_onboarding_fork|onboarding_feed.*)$/,
  // These order the first gift card, which costs new members only the points that they have.
  /^(onboarding2_redeem|onboarding_gift_card_selection)$/,
  // These show any text of the link, or any website.
  /^(loader|http.*)$/,
];

// Links must not set these parameters: they fire events, choose the fields of a form, unlock a level or show
// a text that seems to come from the app.
const parametersNotForLinks = new Map([
  ['article', ['description']],
  ['content', ['description']],
  ['come_back', ['event', 'trigger', 'message', 'title', 'image']],
  ['userSettings', ['requiredFields', 'onSave', 'cta']],
  ['trivia/game', ['level']],
]);

/** Opens links in other apps, and handles links in the app's own schemes. */
export const LinkingHelper = {
  /** The screen for an attribution link, or for a link that was opened before the app had screens. */
  intentUrl: null as { component: string; params?: Record<string, unknown> } | null,
  /** The link that started the app was read, or a newer one has come. */
  hasLoaded: false,

  /** Opens a link in another app. Returns whether the phone has an app for it. */
  async open(url: string): Promise<boolean> {
    try {
      if (await links.canOpen(url)) {
        await links.open(url);
        return true;
      }
    } catch {
      // `canOpen` was wrong: the phone has no app for this link.
    }
    Debug.log('helpers:linking', "Don't know how to open URI: ", schemeOf(url));
    return false;
  },

  /** Returns the route of a link in one of the app's schemes, such as "gleamplay://offer?id=7". */
  parseUrl(url: string): RouteObject | undefined {
    const [scheme, path] = url.split('://');
    const ours = [Lib.Build.get('URL_SCHEME'), Lib.Build.get('ISO_SCHEME')];
    return path && ours.includes(scheme) ? LinkingHelper.parsePath(path) : undefined;
  },

  parsePath(path: string): RouteObject | undefined {
    const [name = '', query = ''] = path.split('?');
    if (!name || notForLinks.some((names) => names.test(name))) return undefined;
    const params = Object.fromEntries(
      query
        .split('&')
        .filter(Boolean)
        .map((pair) => {
          const [key = '', value = ''] = pair.split('=');
          return [key, decode(value)];
        }),
    );
    if (name === 'webview') return pageOf(params.url);
    for (const param of parametersNotForLinks.get(name) ?? []) delete params[param];
    // A route in a parameter follows the same rules as the link, and gets no parameters of its own.
    if (params.route) params.route = LinkingHelper.parsePath(params.route)?.name ?? '';
    return { name, params };
  },

  /** Follows a link that is opened while the app is running. */
  handleOpenURL(url?: string | null) {
    const route = url && LinkingHelper.parseUrl(url);
    if (!route) return;
    LinkingHelper.hasLoaded = true;
    handles.deepLink = undefined;
    Lib.Router.follow(route.name, route.params);
  },

  /** Keeps the last link that is opened while the app is starting. */
  handleEarlyURL(url: string) {
    const route = LinkingHelper.parseUrl(url);
    if (route) LinkingHelper.intentUrl = { component: route.name, params: route.params };
  },

  /** Follows the link that started the app, or an attribution link. */
  async checkForIntent() {
    const intent = LinkingHelper.intentUrl;
    if (intent) {
      LinkingHelper.intentUrl = null;
      LinkingHelper.hasLoaded = true;
      handles.deepLink = { name: intent.component, params: intent.params };
    } else if (!LinkingHelper.hasLoaded) {
      const url = await links.initial().catch(() => null);
      // A newer link may have come meanwhile.
      const route = url && !LinkingHelper.hasLoaded ? LinkingHelper.parseUrl(url) : undefined;
      LinkingHelper.hasLoaded = true;
      if (route && !wasLeft(route)) {
        Debug.log('__LINKING__', 'Initial url is: ', route.name);
        handles.deepLink = route;
      }
    }
    LinkingHelper.followDeepLink();
  },

  /** Opens the waiting link if the member's home is there. */
  followDeepLink() {
    const link = handles.deepLink;
    const stack = Lib.Router.getNavStack();
    if (!link || !stack.length || stack.some(({ name }) => name === 'CurrentViewInit')) return;
    handles.deepLink = undefined;
    Lib.Router.follow(link.name, link.params);
  },
};

/** Web pages open in the phone's browser, because its address bar shows whose page it is. */
const pageOf = (url = ''): RouteObject | undefined =>
  /^https?:\/\//.test(url) ? { name: url } : undefined;

const schemeOf = (url: string) => url.split(':', 1)[0];

function decode(value: string) {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}
