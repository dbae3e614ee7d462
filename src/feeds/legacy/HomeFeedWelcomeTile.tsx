/*
 * Renders a tile without a button: a picture of games and, beside it, the first prize of the
 * onboarding collection. LegacyTile mounts the pictures only if the tile is shown, so a hidden
 * tile doesn't run the hook that loads the prizes.
 */
import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { DifferenceGame } from '../../account/DifferenceGame';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { Image } from '../../ui/Image';
import { contentWidth, LegacyTile } from './LegacyTile';
import { useOnboardingPrizes } from './useOnboardingPrizes';

/** Introduces the app to new members. */
export function HomeFeedWelcomeTile() {
  // Installing an app isn't enough to hide the tile. With an app and 99 xp it still shows, with
  // 100 xp it goes.
  const isShown =
    !Lib.Feature.iosPrerelease() &&
    (!Lib.CheckPoints.has_installed_apps() || toPoints(Lib.Member.current.xp) < 100);
  return (
    <LegacyTile
      tag="WELCOME"
      isShown={isShown}
      picture={<Pictures />}
      title="Play games & earn rewards"
      text="That's what it's all about! Have fun and get rewarded for it. Why not?"
      isCentered
      testID="WelcomeTile"
    />
  );
}

function Pictures() {
  const { data, hasFailed } = useOnboardingPrizes();
  // While loading, the prize keeps its place with the image for an empty record. An empty
  // collection or a failure without data removes it.
  const hasPrize = data ? data.length > 0 : !hasFailed;
  return (
    <View style={styles.pictures}>
      <Image source={{ uri: welcomePicture() }} resizeMode="contain" style={styles.games} />
      {hasPrize && (
        <Image
          source={{ uri: Lib.Prize.image(data?.[0] ?? {}) }}
          resizeMode="contain"
          style={styles.prize}
        />
      )}
    </View>
  );
}

function welcomePicture() {
  // Without a slug, the general picture is used.
  const { slug } = Lib.Program.current;
  return slug && DifferenceGame.isDifferenceGame(slug)
    ? Assets.program(`loading/${slug}.jpg`)
    : Assets.img('play-games-earn-gear.jpg');
}

// Both pictures must fit beside each other on narrow phones.
const games = Math.min(160, contentWidth / 2);
/**
 * A screen 320 wide leaves 269 for the content, so each picture shrinks to 134.5. On wide screens
 * they take 160 and 150.
 */
const prize = Math.min(150, contentWidth / 2);

const styles = StyleSheet.create({
  pictures: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 10,
  },
  games: { width: games, height: games },
  prize: { width: prize, height: prize },
});
