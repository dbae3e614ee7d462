import { Debug } from '../../lib/Debug';
import { handles, type RouteObject } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { links } from '../../platform/links';

declare module '../../lib/handles' {
  interface Handles {
    /** A link that waits for the member's home. */
    deepLink?: RouteObject;
  }
}

/** Any web page can hold a link in our scheme, so links open none of these. */
const notForLinks = [
  // Other services of the phone use these names.
  /^(invite|applink)$/,
  // The member would read that the account or the app is closed,
  /^(memberDisabled|program_disabled|technical_difficulties)$/,
  // that points were earned, or that rewards are on offer which this member can't have.
  /^(step_completion|elite_.*|hof_special|dg_onboarding_fork|onboarding_feed.*)$/,
  // These show whatever the link says, or other people's sites.
  /^(loader|http.*)$/,
];

// Only the app and its servers may fire events, say what a form asks for, open a level, and tell members
// something in the name of the app.
const parametersNotForLinks = new Map([
  ['article', ['description']],
  ['content', ['description']],
  ['come_back', ['event', 'trigger', 'message', 'title', 'image']],
  ['userSettings', ['requiredFields', 'onSave', 'cta']],
  ['trivia/game', ['level']],
]);

/** Links out of the app, and links in one of the app's own schemes into it. */
export const LinkingHelper = {
  /** What an attribution link asks to show, or one that was opened before there were screens. */
  intentUrl: null as { component: string; params?: Record<string, unknown> } | null,
  hasLoaded: false,

  /** Opens a link in whatever app of the phone knows it; answers whether there was one. */
  async open(url: string): Promise<boolean> {
    try {
      if (await links.canOpen(url)) {
        await links.open(url);
        return true;
      }
    } catch {
      // The phone has no app for it, whatever it said before.
    }
    Debug.log('helpers:linking', "Don't know how to open URI: ", schemeOf(url));
    return false;
  },

  /** The route that a link in one of the app's schemes names: "gleamplay://offer?id=7". */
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
    // A route within a link may do no more than the link, and gets no parameters.
    if (params.route) params.route = LinkingHelper.parsePath(params.route)?.name ?? '';
    return { name, params };
  },

  /** A link that is opened while the app runs. */
  handleOpenURL(url?: string | null) {
    const route = url && LinkingHelper.parseUrl(url);
    if (route) Lib.Router.follow(route.name, route.params);
  },

  /** A link that is opened while the app starts: the last one waits for the screens. */
  handleEarlyURL(url: string) {
    const route = LinkingHelper.parseUrl(url);
    if (route) LinkingHelper.intentUrl = { component: route.name, params: route.params };
  },

  /** Finds out whether a link has started the app, or an attribution link asks for something, and follows it. */
  async checkForIntent() {
    const intent = LinkingHelper.intentUrl;
    if (intent) {
      LinkingHelper.intentUrl = null;
      handles.deepLink = { name: intent.component, params: intent.params };
    } else if (!LinkingHelper.hasLoaded) {
      LinkingHelper.hasLoaded = true;
      const url = await links.initial().catch(() => null);
      const route = url ? LinkingHelper.parseUrl(url) : undefined;
      if (route) {
        Debug.log('__LINKING__', 'Initial url is: ', route.name);
        handles.deepLink = route;
      }
    }
    LinkingHelper.followDeepLink();
  },

  /** Shows the link that waits, as soon as there is a home to show it above. */
  followDeepLink() {
    const link = handles.deepLink;
    const stack = Lib.Router.getNavStack();
    if (!link || !stack.length || stack.some(({ name }) => name === 'CurrentViewInit')) return;
    handles.deepLink = undefined;
    Lib.Router.follow(link.name, link.params);
  },
};

/** Opens in the phone's browser, whose address bar tells whose page it is. */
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
