import { Lib } from '../Lib';
import type { FeatureEntry } from '../records/memberRecords';

/** One of the member's features, as the screens use it. It is never modified, only replaced. */
export class FeatureModel implements FeatureEntry {
  readonly slug?: string;
  readonly weight?: number;
  readonly favorite?: boolean;
  readonly position?: number;
  readonly data?: unknown;
  readonly conversion_event?: string | null;
  readonly ask_to_favorite?: boolean;

  constructor(entry: FeatureEntry) {
    this.slug = entry.slug;
    this.weight = entry.weight;
    this.favorite = entry.favorite;
    this.position = entry.position;
    this.data = entry.data;
    this.conversion_event = entry.conversion_event;
    this.ask_to_favorite = entry.ask_to_favorite;
  }

  /** Favourites are shown as a tab, other features as a tile. */
  get isTab() {
    return this.favorite;
  }

  get showTile() {
    return !this.isTab;
  }

  get tab() {
    return Lib.TabRegistry.get(this.slug);
  }

  get tileComponent() {
    return Lib.TileRegistry.get(this.slug);
  }
}

/** Sorts by weight, the heaviest first. Features of the same weight are in the reverse order of the server's list. */
export function featuresByWeight(entries: readonly FeatureEntry[] = []): FeatureModel[] {
  return entries
    .map((entry) => new FeatureModel(entry))
    .sort((a, b) => (a.weight ?? 0) - (b.weight ?? 0))
    .reverse();
}

export const isOnboardingFeature = ({ slug }: FeatureEntry) =>
  typeof slug === 'string' && slug.includes('onboarding');
