import { Pressable, StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { DescriptionModal } from '../../ui/DescriptionModal';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { Text } from '../../ui/Text';
import { AppBattleLiveBubble } from './AppBattleLiveBubble';
import type { BattleRecord } from './records';

/** The title of a battle on a picture of its game. */
export function AppBattleBattleHeader({ battle }: { battle: BattleRecord }) {
  const { icon, live, series, title } = battle;
  const explain = () =>
    Lib.Modals.component(<DescriptionModal icon={icon} title={title} body={series.description} />);
  return (
    <View style={[styles.band, live && styles.low]}>
      <Image
        source={{ uri: series.picture }}
        style={styles.background}
        imageStyle={styles.picture}
      />
      <Pressable
        role="button"
        aria-label="About this game"
        hitSlop={10}
        style={styles.help}
        onPress={explain}
      >
        <FontAwesome name="question" size={20} color="white" />
      </Pressable>
      <Text role="heading" numberOfLines={2} style={styles.title}>
        {title.toUpperCase()}
      </Text>
      {live && <AppBattleLiveBubble />}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    width: Dimensions.SCREEN_WIDTH,
    height: Dimensions.SCREEN_WIDTH / 2,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 15,
    rowGap: 8,
  },
  low: { justifyContent: 'flex-end' },
  background: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  picture: { opacity: 0.5 },
  help: {
    position: 'absolute',
    top: 12,
    right: 12,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: 'white',
    borderRadius: 16,
  },
  title: {
    color: 'white',
    fontSize: 30,
    lineHeight: 36,
    fontWeight: 'bold',
    textAlign: 'center',
    textShadowColor: 'rgba(0, 0, 0, 0.6)',
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 4,
  },
});
