import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { formatNumber, toPoints } from '../../lib/records/points';
import { useViewed } from '../../lib/tracking/useViewed';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { ConfettiCannon } from '../../ui/ConfettiCannon';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Page } from '../../ui/Page';
import { ProgressBar } from '../../ui/ProgressBar';
import { Text } from '../../ui/Text';
import { SkipLink } from './SkipLink';
import { TwoTones } from './TwoTones';
import { useLeaveIfDone } from './useLeaveIfDone';

interface Props {
  source?: string;
  /** True when a developer has opened the screen to look at it. */
  fromMenu?: boolean;
}

/** The home screen of members who have earned the first gift card. They redeem it or keep the points. */
export function OnboardingCompletion({ source = '', fromMenu }: Props) {
  const { Feed, Member, Prize, Router } = Lib;
  const [hasCard] = useState(Prize.is_five_dollar_gift_card);
  const [isElite] = useState(Member.isElite);
  useViewed(isElite ? 'elite_completion_viewed' : undefined, { source });
  useLeaveIfDone(fromMenu);

  const text = [styles.text, Theme.textShadow(), { color: Theme.text() }];
  const choose = () => Router.goto('onboarding_gift_card_selection');
  return (
    <View style={styles.screen}>
      <Page>
        <CardPicture />
        <TwoTones first="YOU" second="DID IT!" />
        <Text style={text}>You earned {formatNumber(Member.onboardingPoints())} points!</Text>
        <Text style={text}>Enough for a $5 Gift Card.</Text>
        {isElite ? (
          <Text style={[styles.note, { color: Theme.text('sub') }]}>
            You also earned a 45,000 point purchase bonus. That's enough for a second $5 gift card!
            These points will be awarded after you complete your selection below.
          </Text>
        ) : (
          <Progress />
        )}
        <AwesomeButton
          text={hasCard ? Feed.onboardingCompletionButtonText() : 'Choose My Gift Card'}
          onPress={() => (hasCard ? Router.goto(Feed.onboardingCompletionAcceptRoute()) : choose())}
        />
        {hasCard && Feed.onboardingCompletionshowSelectionText() && (
          <SkipLink text="Choose A Different Gift Card" onPress={choose} />
        )}
        <SkipLink text="Keep My Points" onPress={() => Router.goto('onboarding_skip_prize')} />
      </Page>
      <ConfettiCannon />
    </View>
  );
}

/** Shows the gift card that the member has chosen, or a general one. */
function CardPicture() {
  const { Prize } = Lib;
  const isChosen = Prize.is_five_dollar_gift_card();
  return (
    <View style={styles.frame}>
      <Image
        source={{ uri: isChosen ? Prize.image() : Assets.img('amazon-gift-card.png') }}
        resizeMode="contain"
        style={[styles.picture, !isChosen && styles.tilted]}
      />
    </View>
  );
}

function Progress() {
  const goal = Lib.Member.onboardingPoints();
  const points = toPoints(Lib.Member.current.points);
  return (
    <View style={styles.progress}>
      <ProgressBar percent={Math.floor((points / goal) * 100)} style={styles.bar} />
      <View style={styles.numbers}>
        <Text style={[styles.number, { color: Theme.gold() }]}>{formatNumber(points)}</Text>
        <Text style={[styles.number, { color: Theme.text() }]}>{formatNumber(goal)}</Text>
      </View>
    </View>
  );
}

const width = Dimensions.SCREEN_WIDTH - 60;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  frame: {
    width: 120,
    height: 75,
    marginTop: 45,
    marginBottom: 20,
    borderRadius: 10,
    overflow: 'hidden',
  },
  picture: { width: 120, height: 120, marginTop: -25 },
  tilted: { transform: [{ rotate: '9.5deg' }] },
  text: { fontSize: 24, lineHeight: 32, textAlign: 'center' },
  note: { maxWidth: '80%', marginVertical: 15, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  progress: { width, marginVertical: 15 },
  bar: { width, height: 25 },
  numbers: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 5 },
  number: { fontSize: 16, fontWeight: 'bold' },
});
