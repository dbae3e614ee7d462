import { StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import type { MemberRecord } from '../lib/records/memberRecords';
import { toPoints } from '../lib/records/points';
import { mayOrderSticker } from '../rewards/redemption/orderSticker';
import { Button } from '../ui/Button';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';
import { StepProgress } from '../ui/StepProgress';
import { Text } from '../ui/Text';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { HomeFeedTile, HomeFeedTileStyles } from '../ui/tiles/HomeFeedTile';

const steps = [{}, {}, {}];

/** Offers a free sticker by mail to members who earn points on three days in a row. */
export function HomeFeedStickerPromo() {
  const member = Lib.Member.current;
  const { CheckPoints, DailyBonus, Feature, Program, Router } = Lib;
  if (
    !Feature.isAvailable('sticker') ||
    CheckPoints.has_ordered_sticker() ||
    !CheckPoints.has_installed_apps() ||
    isLegacy(member) ||
    !mayOrderSticker(member)
  ) {
    return <HomeFeedEmptyTile />;
  }

  const days = Math.min(DailyBonus.consecutiveDaysOver(1), steps.length);
  const picture =
    Program.league() === 'NBA'
      ? Program.s3_league_image('png')
      : Program.s3_image('sticker-env', 'png');
  return (
    <HomeFeedTile tag="FREE STICKER" testID="StickerPromoTile">
      <View style={styles.content}>
        <Text role="heading" style={HomeFeedTileStyles.h1}>
          Get a Free Sticker!
        </Text>
        <Text style={HomeFeedTileStyles.p}>When you earn points 3 days in a row.</Text>
        <Image source={{ uri: picture }} resizeMode="contain" style={styles.picture} />
        <StepProgress
          steps={steps}
          completed={steps.slice(0, days)}
          width={Dimensions.SCREEN_WIDTH - 60}
        />
        {days === steps.length && (
          <Button
            text="Order Sticker NOW!"
            bubble="FREE"
            buttonType="green"
            style={styles.button}
            onPress={() => Router.goto('sticker_form')}
          />
        )}
      </View>
    </HomeFeedTile>
  );
}

/** Early members with many points have already received a sticker in another way. */
const isLegacy = ({ player_created_at, created_at, xp }: MemberRecord) =>
  (player_created_at || created_at || '9') < '2019-08-01' && toPoints(xp) >= 40_000;

const styles = StyleSheet.create({
  content: { alignItems: 'center' },
  picture: { width: 200, height: 100, marginTop: 10 },
  button: { alignSelf: 'stretch', marginTop: 20 },
});
