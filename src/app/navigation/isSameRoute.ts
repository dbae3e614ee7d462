import type { RouteObject } from '../../lib/handles';

/** Whether two routes open the same screen with the same parameters. */
export const isSameRoute = (one: RouteObject, other: RouteObject) =>
  one.name === other.name &&
  Object.keys({ ...one.params, ...other.params }).every(
    (key) => one.params?.[key] === other.params?.[key],
  );
