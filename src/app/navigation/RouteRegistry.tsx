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

  get: (name: string) => routes.get(name),
  isBuilt: (name: string) => Boolean(routes.get(name)?.load),
  getParams(name: string): Params | undefined {
    const route = routes.get(name);
    return route && (route.params ?? {});
  },

  getComponent(name: string): ComponentType<Params> | undefined {
    const route = routes.get(name);
    if (route) return (route.load?.() ?? PlaceholderScreen) as ComponentType<Params>;
  },

  /** Whether this member may open the route, and these parameters hold all records that it shows. */
  isOpen(name: string, params: Params = {}): name is RouteName {
    const route = routes.get(name);
    if (!route || !isFor(route)) return false;
    return (route.needs ?? []).every((need) => params[need] && typeof params[need] === 'object');
  },

  /** The screen as an element; empty for a name that is unknown or not open to the member. */
  renderComponent(route?: RouteObject): ReactElement {
    const component = route && RouteRegistry.getComponent(route.name);
    if (!component || !RouteRegistry.isOpen(route.name, route.params)) return <View />;
    Debug.log('global:navigation', 'Render component: ', route.name);
    return createElement(component, route.params);
  },

  renderRoute: (route?: RouteObject) => RouteRegistry.renderComponent(route),

  /** An item of a content list, drawn by the route that it names. */
  renderTemplate(content?: ContentItem | null): ReactElement {
    const name = content?.template ?? '';
    const route = routes.get(name);
    const component = RouteRegistry.getComponent(name);
    if (!route || !component || !isFor(route)) return <View />;
    Debug.log('global:navigation', 'Render template: ', name);
    return createElement(component, { ...route.params, content });
  },
};

function isFor({ only }: Route): boolean {
  if (only === 'developers') return Lib.Member.isDeveloper();
  return only !== 'ad testers' || Lib.Member.isAdTester();
}
