import type { Routes } from './routes';
import * as store from './services/store';
import * as subscriptions from './services/subscriptions';
import { sideServices } from './sideServices';
import type { World } from './world';

/** Every service, in the order in which a request is offered to them. */
export const services: ((routes: Routes, world: World) => void)[] = [
  store.register,
  subscriptions.register,
  ...sideServices,
];
