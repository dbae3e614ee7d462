import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { Theme } from '../../../account/Theme';
import { Lib } from '../../../lib/Lib';
import { useIsMounted } from '../../../lib/rendering/useIsMounted';
import { useServerData } from '../../../lib/server/useServerData';
import { prizeOrder } from '../../../rewards/catalogue/popularPrizes';
import { kindOf } from '../../../rewards/kindOf';
import type { PrizeRecord, Variant } from '../../../rewards/records';
import { DidNotLoad } from '../../../ui/DidNotLoad';
import { Dimensions } from '../../../ui/Dimensions';
import { decodeHtml } from '../../../ui/decodeHtml';
import { Image } from '../../../ui/Image';
import { Loader } from '../../../ui/Loader';
import { Text } from '../../../ui/Text';
import { Onboarding2Footer } from './Onboarding2Footer';

declare module '../../../lib/server/useServerData' {
  interface ServerData {
    'first gear choice': PrizeRecord[];
  }
}

/** The step in which the member chooses the gear to save for, and its size. */
export function Onboarding2Prizes() {
  const {
    data: gear,
    hasFailed,
    refresh,
    isRefreshing,
  } = useServerData(['first gear choice'], loadGear);
  const [picked, setPicked] = useState<PrizeRecord>();
  const pressed = useRef<PrizeRecord>(undefined);
  const isMounted = useIsMounted();
  useEffect(
    () => Lib.Event.track(`prize_collection_${Lib.Prize.onboarding_collection_name()}`),
    [],
  );

  const pick = async (prize: PrizeRecord) => {
    pressed.current = prize;
    // Lists may not include the sizes.
    const whole = prize.sizes ? prize : ((await Lib.Prize.get(prize.id)) ?? prize);
    if (pressed.current !== prize || !isMounted.current) return;
    const [size, ...others] = whole.sizes ?? [];
    if (others.length) setPicked(whole);
    else choose(whole, size);
  };

  if (hasFailed && !isRefreshing) return <DidNotLoad what="The gear" onRetry={refresh} />;
  if (!gear) return <Loader style={styles.loader} />;
  if (picked) {
    return (
      <>
        <Picture prize={picked} style={styles.bigPicture} />
        <Text style={[styles.label, { color: Theme.text() }]}>SIZES</Text>
        <View style={styles.grid}>
          {picked.sizes?.map((size, index) => (
            <Pressable
              key={size.sku ?? index}
              testID={`Variant ${index}`}
              role="button"
              onPress={() => choose(picked, size)}
              style={({ pressed }) => [styles.size, pressed && styles.pressed]}
            >
              <Text style={styles.sizeText}>{size.size}</Text>
            </Pressable>
          ))}
        </View>
        <Onboarding2Footer onBack={() => setPicked(undefined)} />
      </>
    );
  }
  return (
    <View style={styles.grid}>
      {gear.map((prize, index) => (
        <Pressable
          key={prize.id}
          testID={`Prize ${index}`}
          role="button"
          aria-label={decodeHtml(prize.name ?? '')}
          onPress={() => pick(prize)}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <Picture prize={prize} style={styles.picture} />
        </Pressable>
      ))}
    </View>
  );
}

/** Loads the collection for new members or, without one, the most popular gear. */
async function loadGear(): Promise<PrizeRecord[] | undefined> {
  const { Prize, PrizeCollection } = Lib;
  const collection = (await PrizeCollection.onboarding())?.filter(isGear);
  if (collection?.length) return collection;
  const popular = await Prize.scoped({ scope: 'gear', order: prizeOrder });
  return popular?.length ? popular.slice(0, 6) : undefined;
}

const isGear = (prize: PrizeRecord) => kindOf(prize) === 'Gear';

const choose = (gear: PrizeRecord, size?: Variant) =>
  Lib.Prize.choose(Lib.Prize.prize_with_variant(gear, size));

const Picture = ({ prize, style }: { prize: PrizeRecord; style: object }) => (
  <Image
    source={{ uri: Lib.Prize.image(prize) }}
    resizeMode="contain"
    style={[styles.frame, style]}
  />
);

const { SCREEN_WIDTH } = Dimensions;

const styles = StyleSheet.create({
  loader: { height: SCREEN_WIDTH, alignSelf: 'stretch', backgroundColor: 'transparent' },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: SCREEN_WIDTH / 24,
    marginTop: 20,
    paddingHorizontal: SCREEN_WIDTH / 24,
  },
  frame: { backgroundColor: Colors.offWhite, borderRadius: 10, overflow: 'hidden' },
  picture: { width: 0.27 * SCREEN_WIDTH, height: 0.27 * SCREEN_WIDTH },
  bigPicture: { width: SCREEN_WIDTH / 2, height: SCREEN_WIDTH / 2, marginTop: 20 },
  pressed: { opacity: 0.5 },
  label: { marginTop: 20, fontWeight: 'bold' },
  size: {
    width: SCREEN_WIDTH / 3 - 25,
    paddingVertical: 14,
    alignItems: 'center',
    backgroundColor: Colors.offWhite,
    borderRadius: 10,
  },
  sizeText: { fontSize: 16, fontWeight: 'bold' },
});
