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

/** What must be handed over to a screen that can't do without it. */
export type NeededBy<Name> = Name extends RouteName
  ? Table[Name] extends { needs: readonly (infer Need extends string)[] }
    ? Readonly<Record<Need, object>>
    : unknown
  : unknown;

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

  getComponent(name: string): ComponentType<Params> | undefined {
    return routes.get(name)?.load() as ComponentType<Params> | undefined;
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
