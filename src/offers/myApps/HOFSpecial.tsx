import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Lib } from '../../lib/Lib';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { Button } from '../../ui/Button';
import { Countdown } from '../../ui/Countdown';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Page } from '../../ui/Page';
import { StepProgress } from '../../ui/StepProgress';
import { Text } from '../../ui/Text';

const brands = [
  ['b916708', 80],
  ['b689017', 100],
  ['b804517', 80],
] as const;

const width = Dimensions.SCREEN_WIDTH - 30;

/** Invites the member to try five apps for a gift card. */
export function HOFSpecial() {
  const [end] = useState(() => TimeHelper.after(15, 'minutes'));
  const activate = () => {
    Lib.Event.track('start_hof_special');
    Lib.Router.goto('more_apps', { source: 'hof_special' });
  };
  return (
    <Page style={styles.page}>
      <View style={styles.card}>
        <Countdown prepend="OFFER ENDS IN " end_at={end} style={styles.countdown} />
        <Text role="heading" style={[styles.title, { color: Lib.Program.colors(1) }]}>
          Earn a FREE Gift Card Today by Trying 5 New Apps
        </Text>
        <View style={styles.brands}>
          {brands.map(([name, size]) => (
            <Image
              key={name}
              source={{ uri: Assets.brand(name) }}
              resizeMode="contain"
              style={{ width: size, height: size }}
            />
          ))}
        </View>
        <StepProgress steps={steps} width={width - 40} />
        <Button
          text="Activate Bonus"
          buttonType="blue"
          points={30_000}
          style={styles.button}
          onPress={activate}
        />
      </View>
    </Page>
  );
}

const steps = [{}, {}, {}, {}, {}];

const styles = StyleSheet.create({
  page: { justifyContent: 'center' },
  card: {
    width,
    alignItems: 'center',
    paddingVertical: 25,
    paddingHorizontal: 20,
    backgroundColor: 'white',
    borderRadius: 10,
  },
  countdown: { fontWeight: 'bold' },
  title: {
    marginVertical: 15,
    fontSize: 24,
    lineHeight: 30,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  brands: { flexDirection: 'row', alignItems: 'center', columnGap: 10 },
  button: { alignSelf: 'stretch', marginTop: 30 },
});
