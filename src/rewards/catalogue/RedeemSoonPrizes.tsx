import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { useServerData } from '../../lib/server/useServerData';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { offersGear } from '../offersGear';
import { prizeKinds } from '../prizeKinds';
import type { PrizeRecord } from '../records';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'redeem soon': PrizeRecord[];
  }
}

/** Some prizes that members can have soon. */
export function RedeemSoonPrizes() {
  const { data: prizes = [] } = useServerData(['redeem soon'], load);
  const { Prize, Program } = Lib;
  const days = Prize.days_to_earn(40_000);
  const color = Program.colors(1);
  const numberStyle = [styles.number, { color: Program.colors(2) }];
  return (
    <View style={styles.container}>
      <Text style={[styles.title, { color }]}>
        {days ? 'More rewards redeemable in as little as ' : 'More rewards redeemable '}
        <Text style={numberStyle}>{days || 'NOW'}</Text>
        {days > 0 && ' days'}
      </Text>
      <Text style={[styles.subtitle, { color }]}>{prizeKinds()}</Text>
      <View style={styles.row}>
        {prizes.map((prize, index) => (
          <SmallPrize key={prize.id ?? index} prize={prize} />
        ))}
      </View>
    </View>
  );
}

function SmallPrize({ prize }: { prize: PrizeRecord }) {
  const { Modals, Prize, Program } = Lib;
  const points = Prize.discounted_points(prize);
  const days = Prize.days_to_earn(points);
  const open = () => {
    // Otherwise, the screen of the prize would open behind the modal.
    Modals.close();
    Prize.goToMoreInfo(prize);
  };
  return (
    <Pressable role="button" aria-label={prize.name} onPress={open} style={styles.prize}>
      <Image source={{ uri: Prize.image(prize) }} resizeMode="contain" style={styles.picture} />
      <View>
        <Text style={styles.points}>{formatNumber(points)} points</Text>
        <Text style={[styles.number, { color: Program.colors(2) }]}>
          {days ? `${days} days` : 'NOW'}
        </Text>
      </View>
    </Pressable>
  );
}

async function load(): Promise<PrizeRecord[] | undefined> {
  const { Device, Member, Prize } = Lib;
  const gender = Member.current.gender ?? undefined;
  const [cards, gear] = await Promise.all([
    Prize.giftcards(),
    offersGear() ? Prize.gear({ gender, order: 'points asc' }) : [],
  ]);
  if (!cards && !gear?.length) return undefined;
  const room = Device.isSmallerDevice() ? 1 : 2;
  // Without gear, there is room for more gift cards.
  return [...(cards ?? []).slice(0, gear?.length ? 1 : room + 1), ...(gear ?? []).slice(0, room)];
}

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  title: { fontSize: 15, lineHeight: 21, textAlign: 'center' },
  subtitle: { marginTop: 4, fontSize: 12, textAlign: 'center', opacity: 0.7 },
  number: { fontSize: 15, fontWeight: 'bold' },
  row: { flexDirection: 'row', marginTop: 12, columnGap: 14, overflow: 'hidden' },
  prize: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  picture: { width: 50, height: 50 },
  points: { color: Colors.gray6, fontSize: 11 },
});
