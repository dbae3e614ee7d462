import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Assets } from '../account/Assets';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/useServerData';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';
import { Text } from '../ui/Text';
import { HomeFeedEmptyTile } from './HomeFeedEmptyTile';
import { PlainTile } from './PlainTile';

declare module '../lib/useServerData' {
  interface ServerData {
    offerwall: Awaited<ReturnType<typeof startOfferwall>>;
  }
}

/** The way to a partner's apps, which pay without a daily limit. */
export function ExtendedPlayTile() {
  const isHidden = Lib.Mentorix.getFeatureFlagValue('ad_joe_tile') === 'hidden';
  if (!Lib.Adjoe || Lib.Build.isIOS() || isHidden) return <HomeFeedEmptyTile />;
  return <Offerwall />;
}

function Offerwall() {
  const isSignedIn = !Lib.Member.anonymous();
  useEffect(() => {
    if (isSignedIn) Lib.Adjoe?.sendEvent('teaser_shown');
  }, [isSignedIn]);
  const { data } = useServerData(['offerwall'], startOfferwall, {
    enabled: isSignedIn,
    renewOn: ['App.resume'],
  });

  const open = () => {
    Lib.Event.track('adjoe_opened');
    Lib.Adjoe?.showOfferwall();
  };
  const picture = Lib.Feature.isAvailable('gear') ? 'gear' : 'giftcard';
  const { reward = 0, available_for_payout = 0, already_spent = 0 } = data ?? {};
  return (
    <PlainTile
      icon="d20"
      title="Extended Play"
      subtitle="No daily point caps for these amazing offers. Download now and play to your heart's content 💖"
      testID="ExtendedPlayTileView"
    >
      {data?.canShow === false ? (
        <AwesomeButton
          theme="placeholder"
          text="Currently Unavailable"
          textShadow={false}
          disabled
          style={styles.button}
        />
      ) : (
        <>
          <View style={styles.rule} />
          <View style={styles.frame}>
            <Image
              source={{ uri: Assets.img(`extended-play-${picture}.png`) }}
              style={styles.picture}
            />
          </View>
          <AwesomeButton text="Check Out Extended Play Apps" style={styles.button} onPress={open} />
        </>
      )}
      <Text style={[styles.note, { color: Theme.text('disclaimer') }]}>
        * These apps do not count towards install bonuses
      </Text>
      <Text style={[styles.partner, { color: Theme.text() }]}>Powered by Adjoe</Text>
      {Lib.Member.isDeveloper() && (
        <Text style={[styles.figures, { color: Theme.text() }]}>
          {`[DEV] Total: ${reward}, Available: ${available_for_payout}, Spent: ${already_spent}`}
        </Text>
      )}
    </PlainTile>
  );
}

async function startOfferwall() {
  const { Adjoe, Developer, Event } = Lib;
  if (!Adjoe) return undefined;
  if (!(await Adjoe.start())) {
    Developer.toastMessage('Adjoe: initialization error');
    return undefined;
  }
  Adjoe.setProfile();
  const [canShow, statement] = await Promise.all([
    Adjoe.canShowOfferwall(),
    Adjoe.requestRewards(),
  ]);
  if (canShow === undefined || !statement) return undefined;
  Event.track('adjoe_bank_statement', {
    total_points: statement.reward,
    available_points: statement.available_for_payout,
    spent_points: statement.already_spent,
  });
  return { ...statement, canShow };
}

const styles = StyleSheet.create({
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
  rule: {
    width: Dimensions.SCREEN_WIDTH - 50,
    height: StyleSheet.hairlineWidth,
    marginBottom: 15,
    backgroundColor: Colors.mediumGray,
  },
  frame: {
    width: Dimensions.SCREEN_WIDTH - 50,
    height: 200,
    marginBottom: 10,
    borderWidth: 3,
    borderColor: Colors.gold,
  },
  picture: { flex: 1 },
  note: { marginTop: 10, fontSize: 10 },
  partner: { marginTop: 8, fontSize: 12, fontWeight: '100', textDecorationLine: 'underline' },
  figures: { marginTop: 8, fontSize: 12, textAlign: 'center' },
});
