import { type ComponentType, createElement, type ReactElement } from 'react';
import { View } from 'react-native';
import * as account from '../../account/routes';
import * as devtools from '../../devtools/routes';
import * as feeds from '../../feeds/routes';
import * as games from '../../games/routes';
import { Debug } from '../../lib/Debug';
import type { RouteObject } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { Route } from '../../lib/routes';
import * as messaging from '../../messaging/routes';
import * as offers from '../../offers/routes';
import * as onboardingFeed from '../../onboarding/feed/routes';
import * as setup from '../../onboarding/setup/routes';
import * as partners from '../../partners/routes';
import * as rewards from '../../rewards/routes';
import * as sports from '../../sports/routes';
import * as tiles from '../../tiles/routes';
import * as ui from '../../ui/routes';
import * as navigation from './routes';

const table = {
  ...rewards.routes,
  ...sports.routes,
  ...offers.routes,
  ...partners.routes,
  ...games.routes,
  ...messaging.routes,
  ...onboardingFeed.routes,
  ...ui.routes,
  ...feeds.routes,
  ...tiles.routes,
  ...navigation.routes,
  ...account.routes,
  ...setup.routes,
  ...devtools.routes,
};

type Table = typeof table;

export type RouteName = keyof Table;

/** The parameters that a screen needs. */
export type NeededBy<Name> = Name extends RouteName
  ? Table[Name] extends { needs: readonly (infer Need extends string)[] }
    ? Readonly<Record<Need, object>>
    : unknown
  : unknown;

type Params = Record<string, unknown>;

/** An item of a content list. `template` is the name of the route that renders it. */
export interface ContentItem {
  template?: string;
}

// A map, because names also come from servers and links, and every plain object has a "constructor".
const routes = new Map<string, Route>(Object.entries(table));

/** All screens of the app by name. Each subsystem lists its own in `routes.ts`. */
export const RouteRegistry = {
  names: [...routes.keys()] as RouteName[],

  get: (name: string) => routes.get(name),

  getComponent(name: string): ComponentType<Params> | undefined {
    return routes.get(name)?.load() as ComponentType<Params> | undefined;
  },

  /** Returns whether the member may open the route, and the parameters contain all records that it needs. */
  isOpen(name: string, params: Params = {}): name is RouteName {
    const route = routes.get(name);
    if (!route || !isAllowed(route)) return false;
    return (route.needs ?? []).every((need) => params[need] && typeof params[need] === 'object');
  },

  /** Returns the screen as an element. It is empty if the name is unknown or the member may not open it. */
  renderComponent(route?: RouteObject): ReactElement {
    const component = route && RouteRegistry.getComponent(route.name);
    if (!component || !RouteRegistry.isOpen(route.name, route.params)) return <View />;
    Debug.log('global:navigation', 'Render component: ', route.name);
    return createElement(component, route.params);
  },

  renderRoute: (route?: RouteObject) => RouteRegistry.renderComponent(route),

  /** Returns the element for an item of a content list. */
  renderTemplate(content?: ContentItem | null): ReactElement {
    const name = content?.template ?? '';
    const route = routes.get(name);
    const component = RouteRegistry.getComponent(name);
    if (!route || !component || !isAllowed(route)) return <View />;
    Debug.log('global:navigation', 'Render template: ', name);
    return createElement(component, { ...route.params, content });
  },
};

function isAllowed({ only }: Route): boolean {
  if (only === 'developers') return Lib.Member.isDeveloper();
  return only !== 'ad testers' || Lib.Member.isAdTester();
}
