import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';

/** The route that "home" means. Until its screen is built, the rooms are home. */
export function homeRoute(): string {
  const name = handles.homeRoute;
  return name && Lib.RouteRegistry.isBuilt(name) ? name : 'tabs';
}
