/*
 * Older home feed tiles, rendered either through the registry or directly as components. Only the
 * registry path runs `show`, which prepares services, member and installed apps first.
 */
import { HomeFeedAppTransition } from '../../../src/feeds/legacy/HomeFeedAppTransition';
import { HomeFeedFirstSteps } from '../../../src/feeds/legacy/HomeFeedFirstSteps';
import { HomeFeedStickerPromo2 } from '../../../src/feeds/legacy/HomeFeedStickerPromo2';
import { Lib, provide } from '../../../src/lib/Lib';
import { InstalledAppModel } from '../../../src/lib/records/InstalledAppModel';
import { Text } from '../../../src/ui/Text';
import type { Shelf } from '../Shelf';

/**
 * Returns a component, not an element, so the result can stand in where a tile component is
 * expected.
 */
const note = (text: string) => () => <Text style={{ padding: 20 }}>{text}</Text>;

const services = {
  TakeSurveyTile: note('One button for each partner'),
};

/** Renders a tile for a member who has completed the first steps. */
function show(key: string) {
  // Registers a service only if `Lib` has none of that name. A second render therefore does not
  // register it again, and one that is already there is kept.
  for (const [name, service] of Object.entries(services)) {
    if (!(name in Lib)) provide({ [name]: () => service });
  }
  Object.assign(Lib.Member.current, { redemption_count: 1, account_age: 0 });
  Lib.Orbexa.Network.installedApps = [new InstalledAppModel({ id: 1, step_count: 2 })];
  return Lib.TileRegistry.render(key, 'Gallery');
}

/** Tiles of the older home feeds, which no edition of the sandbox uses. */
export const olderTiles: Shelf = {
  schedules: () => show('schedules'),
  surveys: () => show('surveys'),
  'first steps': () => <HomeFeedFirstSteps guide="A" />,
  sticker: () => <HomeFeedStickerPromo2 />,
  'an app that leaves the store': () => <HomeFeedAppTransition />,
};
