import * as account from '../account/services';
import * as devtools from '../devtools/services';
import * as feeds from '../feeds/services';
import * as games from '../games/services';
import { provide } from '../lib/Lib';
import * as lib from '../lib/services';
import * as messaging from '../messaging/services';
import * as offers from '../offers/services';
import * as onboarding from '../onboarding/feed/services';
import * as setup from '../onboarding/setup/services';
import * as partners from '../partners/services';
import * as rewards from '../rewards/services';
import * as sports from '../sports/services';
import * as ui from '../ui/services';
import * as app from './services';

const tables = [
  account,
  devtools,
  feeds,
  games,
  lib,
  messaging,
  offers,
  onboarding,
  setup,
  partners,
  rewards,
  sports,
  ui,
  app,
];

for (const { services, listeners } of tables) {
  provide(services);
  provide(listeners);
}

/** Loads the services that listen to events, before the first event fires. */
export function startListening() {
  for (const { listeners } of tables) {
    for (const load of Object.values<() => unknown>(listeners)) load();
  }
}
