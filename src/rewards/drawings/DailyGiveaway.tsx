import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { ListStatus } from '../../ui/List';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { Card } from '../catalogue/Card';
import { InfoRow } from '../InfoRow';
import type { PrizeRecord } from '../records';
import { NoDrawing } from './NoDrawing';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'daily prize': PrizeRecord;
  }
}

const rows = [
  [
    'fontawesome|lightbulb-o',
    'How',
    "Earn 5,000 points and you'll be automatically entered for today's prize!",
  ],
  [
    'fontawesome|calendar',
    'When',
    'Every day! So you gotta make sure all your profile information is up to date!',
  ],
  [
    'ion|trophy',
    'Where',
    "Check the Winners section to see if you're the lucky winner of yesterday's prize!",
  ],
] as const;

/** Today's free drawing. Members who reached the daily goal can enter once. */
export function DailyGiveaway() {
  const { Prize, Router } = Lib;
  const list = useServerData(['daily prize'], Prize.get_daily);
  const [isEntering, setEntering] = useState(false);

  const { daily } = Prize;
  const enter = async () => {
    setEntering(true);
    await Prize.redeem_daily();
    setEntering(false);
  };
  const canEnter = Prize.can_redeem_daily();
  const color = { color: Theme.text() };

  return (
    <Page onRefresh={list.refresh} isRefreshing={list.isRefreshing}>
      {daily ? (
        <>
          <Image
            source={{ uri: Prize.image(daily, 'large') }}
            resizeMode="contain"
            style={styles.picture}
          />
          <Text role="heading" style={[styles.heading, color]}>
            Daily Giveaway
          </Text>
          <Text style={[styles.title, color]}>{daily.title || daily.name}</Text>
          <Button
            buttonType="blue"
            text={canEnter ? 'Enter Now' : 'Back to Home'}
            disabled={isEntering}
            style={styles.button}
            onPress={canEnter ? enter : () => Router.goto('home')}
          />
        </>
      ) : (
        <ListStatus list={list} empty={<NoDrawing />} what="The prize" />
      )}
      <Card style={styles.card}>
        {rows.map(([icon, title, text]) => (
          <InfoRow key={title} icon={icon} color={Colors.blue} title={title}>
            {text}
          </InfoRow>
        ))}
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({
  picture: { width: Dimensions.SCREEN_WIDTH, height: 200 },
  heading: { marginTop: 20, fontSize: 28, lineHeight: 34, fontWeight: 'bold' },
  title: { marginTop: 5, marginHorizontal: 20, fontSize: 18, lineHeight: 24, textAlign: 'center' },
  button: { width: 250 },
  card: { marginTop: 25, paddingVertical: 10 },
});
