import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import type { TileKey } from '../../app/navigation/TileRegistry';
import { Lib } from '../../lib/Lib';
import { AdCarousel } from '../../offers/strips/AdCarousel';
import { Text } from '../../ui/Text';
import { TileList } from '../../ui/tiles/TileList';
import { HomeFeed } from '../HomeFeed';
import { HomeFeedAppTransition } from './HomeFeedAppTransition';
import { HomeFeedDesignChanges } from './HomeFeedDesignChanges';
import { HomeFeedFirstSteps } from './HomeFeedFirstSteps';
import { HomeFeedStickerPromo2 } from './HomeFeedStickerPromo2';

/** Tiles that only exist in these feeds. */
const ownTiles = {
  own_ad_carousel: AdCarousel,
  own_sticker_promo: HomeFeedStickerPromo2,
  own_welcome_a: () => <HomeFeedFirstSteps guide="A" />,
  own_welcome_b: () => <HomeFeedFirstSteps guide="B" />,
  own_welcome_post_sticker: () => <HomeFeedFirstSteps guide="post_sticker" />,
  own_design_changes: HomeFeedDesignChanges,
  own_app_transition: HomeFeedAppTransition,
} satisfies Record<string, ComponentType>;

export type FixedTile = TileKey | keyof typeof ownTiles;

interface Props {
  /** "HomeFeed6" */
  name: string;
  /** A label that only developers see. */
  label?: string;
  /** Returns the current tiles of the feed, from top to bottom. */
  tiles: () => readonly FixedTile[];
}

/** An older home feed, whose tiles depend on the member's progress instead of the server. */
export function FixedFeed({ name, label, tiles }: Props) {
  return (
    <HomeFeed testID={name}>
      {label && Lib.Member.isDeveloper() && <Text style={styles.label}>{label}</Text>}
      <TileList
        tiles={tiles().map((key) => {
          const Own = isOwn(key) && ownTiles[key];
          return Own ? <Own key={key} /> : key;
        })}
        source={name}
      />
    </HomeFeed>
  );
}

const isOwn = (key: FixedTile): key is keyof typeof ownTiles => key in ownTiles;

/** Returns the tiles if the condition is true. */
export const when = (condition: boolean, ...tiles: FixedTile[]) => (condition ? tiles : []);

const styles = StyleSheet.create({
  label: {
    marginTop: 8,
    color: Colors.gray6,
    fontSize: 11,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
