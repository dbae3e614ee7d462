import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { useSample } from '../../lib/rendering/useSample';
import { useServerData } from '../../lib/server/useServerData';
import { popularPrizes, prizeOrder } from '../../rewards/catalogue/popularPrizes';
import type { PrizeRecord } from '../../rewards/records';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Skeleton } from '../../ui/Skeleton';
import { useOnboardingPrizes } from './useOnboardingPrizes';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'prize grid': PrizeRecord[];
  }
}

interface Props {
  /** "giftcards" or "gear". The default is the collection for new members. */
  scope?: string;
  buttonText?: string;
  /** The points to show on the button. */
  points?: number;
  width?: number;
  /** The maximum number of prizes. With 0, the button is hidden as well. */
  limit?: number;
}

/** A grid of prizes with three columns. */
export function PrizeCollectionView({
  scope = '',
  buttonText = 'View More Options',
  points,
  width = Dimensions.SCREEN_WIDTH,
  limit = 100,
}: Props) {
  const prizes = usePrizes(scope);
  // Cards are wider than high.
  const height = scope === 'giftcards' ? width / 6 : width / 4;
  const cell = { width: width / 4, height, margin: width / 24 };
  return (
    <View>
      {prizes ? (
        <View style={styles.grid}>
          {prizes.slice(0, limit).map((prize, index) => (
            <Pressable
              // biome-ignore lint/suspicious/noArrayIndexKey: the cells never change their order
              key={index}
              role="button"
              aria-label={prize.name}
              onPress={() => Lib.Prize.goToMoreInfo(prize)}
              testID={`Prize ${index}`}
            >
              <Image source={{ uri: Lib.Prize.image(prize) }} resizeMode="contain" style={cell} />
            </Pressable>
          ))}
        </View>
      ) : (
        <Skeleton style={styles.grid}>
          {Array.from({ length: Math.min(limit, scope ? 9 : 6) }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the cells never change their order
            <View key={index} style={[cell, styles.placeholder]} />
          ))}
        </Skeleton>
      )}
      {limit > 0 && (
        <Button
          text={buttonText}
          buttonType="blue"
          points={points}
          onPress={() => Lib.Prize.openGiftCards('prize_collection_view')}
        />
      )}
    </View>
  );
}

/** The prizes of a scope or the onboarding collection. If that is empty, the most popular ones. */
function usePrizes(scope: string) {
  const { data: collection, hasFailed } = useOnboardingPrizes(!scope);
  const hasCollection = !scope && Boolean(collection?.length);
  const isEmpty = !scope && (hasFailed || collection?.length === 0);
  const { data: others } = useServerData(['prize grid', scope], () => load(scope), {
    enabled: Boolean(scope) || isEmpty,
  });
  useEffect(() => {
    if (!scope) Lib.Event.track(`prize_collection_${Lib.Prize.onboarding_collection_name()}`);
  }, [scope]);
  const mixed = useSample(others);
  return hasCollection ? collection : mixed;
}

async function load(scope: string) {
  if (scope) return Lib.Prize.scoped({ scope, order: prizeOrder });
  const popular = await popularPrizes();
  if (!popular) return undefined;
  const gear = popular.gear.slice(0, 4);
  return [...gear, ...popular.cards.slice(0, 6 - gear.length)];
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  placeholder: { borderRadius: 8 },
});
