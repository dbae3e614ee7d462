import { type ComponentType, createElement, type ReactElement } from 'react';
import { View } from 'react-native';
import { routes as account } from '../../account/routes';
import { routes as devtools } from '../../devtools/routes';
import { routes as feeds } from '../../feeds/routes';
import { routes as games } from '../../games/routes';
import { Debug } from '../../lib/Debug';
import type { RouteObject } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { Route } from '../../lib/routes';
import { routes as messaging } from '../../messaging/routes';
import { routes as offers } from '../../offers/routes';
import { routes as onboardingFeed } from '../../onboarding/feed/routes';
import { routes as setup } from '../../onboarding/setup/routes';
import { routes as partners } from '../../partners/routes';
import { routes as rewards } from '../../rewards/routes';
import { routes as sports } from '../../sports/routes';
import { routes as tiles } from '../../tiles/routes';
import { routes as ui } from '../../ui/routes';
import { PlaceholderScreen } from './PlaceholderScreen';
import { routes as navigation } from './routes';

const table = {
  ...rewards,
  ...sports,
  ...offers,
  ...partners,
  ...games,
  ...messaging,
  ...onboardingFeed,
  ...ui,
  ...feeds,
  ...tiles,
  ...navigation,
  ...account,
  ...setup,
  ...devtools,
};

export type RouteName = keyof typeof table;

type Params = Record<string, unknown>;

/** What a content list shows: `template` names the route that draws it. */
export interface ContentItem {
  template?: string;
}

// A map: names come from servers and links too, and every plain object knows "constructor".
const routes = new Map<string, Route>(Object.entries(table));

/** Every screen of the app by the name that opens it. Each subsystem lists its own in `routes.ts`. */
export const RouteRegistry = {
  names: [...routes.keys()] as RouteName[],

  has: (name: string): name is RouteName => routes.has(name),
  isBuilt: (name: string) => Boolean(routes.get(name)?.load),
  get: (name: string) => routes.get(name),
  getParams: (name: string) => (routes.has(name) ? (routes.get(name)?.params ?? {}) : undefined),

  getComponent(name: string): ComponentType<Params> | undefined {
    const route = routes.get(name);
    if (route) return (route.load?.() ?? PlaceholderScreen) as ComponentType<Params>;
  },

  /** Whether this member may open the route with these parameters. */
  isOpen(name: string, params: Params = {}) {
    const route = routes.get(name);
    if (!route || route.needs?.some((need) => params[need] == null)) return false;
    if (route.only === 'developers') return Boolean(Lib.Member.isDeveloper());
    return route.only !== 'ad testers' || Boolean(Lib.Member.isAdTester());
  },

  /** The screen as an element; empty for a name that is unknown or not open to the member. */
  renderComponent(route?: RouteObject): ReactElement {
    const component = route && RouteRegistry.getComponent(route.name);
    if (!component || !RouteRegistry.isOpen(route.name, route.params)) return <View />;
    Debug.log('global:navigation', 'Render component: ', route.name);
    return createElement(component, route.params);
  },

  renderRoute: (route?: RouteObject) => RouteRegistry.renderComponent(route),

  renderTemplate(content?: ContentItem | null): ReactElement {
    const name = content?.template ?? '';
    const component = RouteRegistry.getComponent(name);
    if (!component) return <View />;
    Debug.log('global:navigation', 'Render template: ', name);
    return createElement(component, { ...RouteRegistry.getParams(name), content });
  },
};
