import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { Card } from '../catalogue/Card';
import { InfoRow } from '../InfoRow';
import { NoDrawing } from './NoDrawing';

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

/** Today's prize, for which everybody with a good day may enter once. */
export function DailyGiveaway() {
  const { Prize, Router } = Lib;
  const [isLoading, setLoading] = useState(true);
  const [isEntering, setEntering] = useState(false);
  useEffect(() => {
    Lib.Prize.get_daily().then(() => setLoading(false));
  }, []);

  const { daily } = Prize;
  if (!daily && isLoading) return <Loader />;
  const enter = async () => {
    setEntering(true);
    await Prize.redeem_daily();
    setEntering(false);
  };
  const canEnter = Prize.can_redeem_daily();
  const color = { color: Theme.text() };

  return (
    <Page onRefresh={Prize.get_daily} style={styles.page}>
      {daily ? (
        <>
          <Image source={{ uri: Prize.image(daily, 'large') }} style={styles.picture} />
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
        <NoDrawing />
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
  page: { paddingTop: 0 },
  picture: { width: Dimensions.SCREEN_WIDTH, height: 200 },
  heading: { marginTop: 20, fontSize: 28, lineHeight: 34, fontWeight: 'bold' },
  title: { marginTop: 5, marginHorizontal: 20, fontSize: 18, lineHeight: 24, textAlign: 'center' },
  button: { width: 250 },
  card: { marginTop: 25, paddingVertical: 10 },
});
