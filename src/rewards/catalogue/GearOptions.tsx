import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { decodeHtml } from '../../ui/decodeHtml';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import type { PrizeRecord, Variant } from '../records';
import { Card } from './Card';
import { chooseReward } from './chooseReward';
import { DaysNote } from './DaysNote';
import { GearPoints } from './GearPoints';
import { GearRebate } from './GearRebate';
import { GearStyles, styleName } from './GearStyles';
import { Section } from './Section';

/** All options of a piece of gear. */
export function optionsOf(gear: PrizeRecord): Variant[] {
  const { Prize } = Lib;
  const { provider, provider_data } = gear.provider_data
    ? Prize.prizeWithForcedVariant(gear)
    : gear;
  const options = Prize.provider_is_shopified(provider)
    ? provider_data?.variants
    : provider_data?.sizes;
  return options ?? [];
}

/** The options of a piece of gear. For gear of web shops, the member chooses a style first. */
export function GearOptions({ gear }: { gear: PrizeRecord }) {
  const [style, setStyle] = useState<Variant>();
  const { Event, Prize } = Lib;
  const options = optionsOf(gear);
  const hasStyles = Prize.provider_is_shopified(gear.provider);

  const chooseStyle = (chosen: Variant) => {
    Event.onboarding_track('gear_choose_variant');
    setStyle(chosen);
  };
  const choose = (option: Variant) => {
    Event.onboarding_track('gear_choose');
    Event.track('reward_changed', { type: 'gear' });
    chooseReward(Prize.prize_with_variant(gear, option));
  };

  return (
    <Card style={styles.card}>
      <Text role="heading" style={styles.title}>
        {decodeHtml(gear.name ?? '').split(' - ', 1)}
      </Text>
      {style && <GearRebate gear={gear} />}
      {hasStyles && !style ? (
        <GearStyles gear={gear} options={options} onChoose={chooseStyle} />
      ) : (
        <>
          {style && <Text style={styles.style}>{styleName(style)}</Text>}
          <View style={styles.frame}>
            <Image
              source={{ uri: style ? Prize.variant_image(gear, style) : Prize.image(gear) }}
              resizeMode="contain"
              style={styles.picture}
            />
          </View>
          {options
            .filter(({ option1 }) => !style || option1 === style.option1)
            .map((option, index) => (
              <View key={option.sku ?? index} style={styles.row}>
                <GearPoints gear={gear} option={option} />
                <Text style={styles.label}>{labelOf(option, gear.provider)}</Text>
                <AwesomeButton
                  theme="blue"
                  text="Choose"
                  style={styles.button}
                  containerStyle={styles.buttonContainer}
                  onPress={() => choose(option)}
                />
              </View>
            ))}
        </>
      )}
      {gear.description && <Section title="Description" text={gear.description} />}
      <DaysNote />
    </Card>
  );
}

function labelOf({ option1, option2, option3, size }: Variant, provider?: string) {
  if (provider === 'FanPrint') return [option2, option3].filter(Boolean).join(' / ');
  return provider === 'PeanutsAndCrackerJacks' ? option1 : size;
}

const styles = StyleSheet.create({
  card: { padding: 20 },
  title: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', textAlign: 'center' },
  style: { marginTop: 5, fontSize: 16, textAlign: 'center' },
  frame: { alignSelf: 'center', width: '70%', aspectRatio: 1, marginVertical: 10 },
  picture: { width: '100%', height: '100%' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lightGray,
  },
  label: { flex: 1, marginHorizontal: 10, fontSize: 15 },
  button: { width: 90, height: 40 },
  buttonContainer: { marginTop: 0, marginBottom: 4 },
});
