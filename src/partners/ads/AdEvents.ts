import { Lib } from '../../lib/Lib';
import { trackFilled } from '../trackFilled';

/** These properties are sent without the prefix "ad_". */
const shortNames = new Map(
  ['mediator', 'mediation_key', 'placement', 'placement_key'].map((name) => [`ad_${name}`, name]),
);

/** Tracks ad events under the names that the analytics expect. */
export const AdEvents = {
  /** Returns the ad network's id of a placement. */
  placement: (section: string, key: string) => Lib.Config.val<string>(`${section}.${key}`),

  track: (name: string, data: object) =>
    trackFilled(name, data, (key) => shortNames.get(key) ?? key),
};
