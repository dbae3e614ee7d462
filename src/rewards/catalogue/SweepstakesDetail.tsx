import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber, toPoints } from '../../lib/records/points';
import { hasEnded } from '../../lib/time/hasEnded';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { useViewed } from '../../lib/tracking/useViewed';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { decodeHtml } from '../../ui/decodeHtml';
import { Image } from '../../ui/Image';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import type { PrizeRecord } from '../records';
import { Card } from './Card';
import { chooseReward } from './chooseReward';
import { Section } from './Section';

/** A drawing that members enter for points. Those who have too few can choose it as their reward. */
export function SweepstakesDetail({ sweepstakes }: { sweepstakes: PrizeRecord }) {
  useViewed('sweep_stakes_detail_viewed');
  const [isEntering, setEntering] = useState(false);
  const { Member, Modals, Prize, Redemption, Router } = Lib;
  const { title, name, description, disclaimer, end_at } = sweepstakes;
  const isOver = hasEnded(end_at);
  const price = toPoints(sweepstakes.points);
  const canEnter = toPoints(Member.current.points) >= price;

  const enter = async () => {
    setEntering(true);
    if (await Redemption.enter(sweepstakes)) Prize.choose(sweepstakes);
    setEntering(false);
  };
  const ask = () =>
    Modals.confirm(
      "Once you enter, there's no turning back!",
      'Confirm Your Entry',
      enter,
      `Use ${formatNumber(price)} Points To Enter`,
      undefined,
      'No Thanks',
    );

  return (
    <Page style={styles.page}>
      <View style={styles.frame}>
        <Image source={{ uri: Prize.image(sweepstakes, 'large') }} style={styles.picture} />
      </View>
      <Card style={styles.card}>
        <View style={styles.points}>
          <FontAwesome name="star" size={20} color={Colors.getGold()} />
          <Text style={styles.price}>{formatNumber(price)} points</Text>
        </View>
        <Button
          buttonType={Colors.programButtonType()}
          text={isOver ? 'It Has Ended' : canEnter ? 'Enter to Win Now' : 'Choose Reward'}
          disabled={isEntering || isOver}
          onPress={canEnter ? ask : () => chooseReward(sweepstakes)}
        />
        <Text role="heading" style={styles.title}>
          {decodeHtml(title || name || '')}
        </Text>
        <Section title="Description" text={description}>
          {end_at && (
            <View style={styles.end}>
              <FontAwesome name="clock-o" size={16} color={Colors.gray6} />
              <Text style={styles.endText}>
                Sweepstakes {isOver ? 'ended' : 'ends'} {TimeHelper.date(new Date(end_at))}
              </Text>
            </View>
          )}
        </Section>
        <Section title="Disclaimer">
          {disclaimer && <Text style={styles.disclaimer}>{disclaimer}</Text>}
          <Text style={styles.link} onPress={() => Router.goto('rules')}>
            See Rules
          </Text>
        </Section>
      </Card>
    </Page>
  );
}

const width = Dimensions.SCREEN_WIDTH;

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  frame: { width, height: 0.75 * width, marginBottom: 15 },
  picture: { width: '100%', height: '100%' },
  card: { padding: 20 },
  points: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', columnGap: 8 },
  price: { fontSize: 18, fontWeight: 'bold' },
  title: { marginTop: 20, fontSize: 20, lineHeight: 26, fontWeight: 'bold', textAlign: 'center' },
  end: { flexDirection: 'row', alignItems: 'center', marginTop: 10, columnGap: 6 },
  endText: { color: Colors.gray6 },
  disclaimer: { fontSize: 12, lineHeight: 17 },
  link: {
    alignSelf: 'flex-start',
    paddingVertical: 10,
    color: Colors.darkBlue,
    textDecorationLine: 'underline',
  },
});
