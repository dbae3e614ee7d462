import { Lib } from '../../lib/Lib';
import { trackFilled } from '../trackFilled';

/** These go without the word that the others of their record bear. */
const shortNames = new Map(
  ['mediator', 'mediation_key', 'placement', 'placement_key'].map((name) => [`ad_${name}`, name]),
);

/** What happens to ads, as the analytics call it. */
export const AdEvents = {
  /** Where an ad belongs, as its network knows it. */
  placement: (section: string, key: string) => Lib.Config.val<string>(`${section}.${key}`),

  track: (name: string, data: object) =>
    trackFilled(name, data, (key) => shortNames.get(key) ?? key),
};
