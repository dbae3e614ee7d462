import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { getFeaturedRedemption } from '../../app/state/selectors';
import { dispatch, setFeaturedRedemption } from '../../lib/actions';
import { showsVideoAds } from '../../lib/edition/showsVideoAds';
import { TestMode } from '../../lib/edition/TestMode';
import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { useViewed } from '../../lib/tracking/useViewed';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Button } from '../../ui/Button';
import { Countdown } from '../../ui/Countdown';
import { Dimensions } from '../../ui/Dimensions';
import { onPage } from '../../ui/onPage';
import { SocialProof } from './SocialProof';

interface Props {
  /** A press runs the action of this message instead of paying points. */
  message?: unknown;
  /** Colour of the texts. */
  textColor?: string;
  /** Style of the flat button. */
  buttonType?: string;
  buttonOnly?: boolean;
  source?: string;
  type?: string;
  /** Whether it is shown in a tile. */
  tile?: boolean;
  testMode?: boolean;
}

/** State that all fist bumps on screen share. */
interface Shared {
  /** The button is disabled until then. */
  endAt?: Date;
  /** Test builds allow only one fist bump each time the screen is opened. */
  completed?: boolean;
}

const share = (state: Shared) => dispatch(setFeaturedRedemption({ ...state }));

/** Button that pays a few points every ten seconds, below a member who has just redeemed a reward. */
export function FeaturedRedemption({
  message,
  textColor = Theme.text(),
  buttonType = 'green',
  buttonOnly = false,
  source = '',
  type = '',
  tile = false,
  testMode = false,
}: Props) {
  const { endAt, completed = false } = useSelector(getFeaturedRedemption) as Shared;
  const points = Lib.RandomReward.currentValue('high5');
  useViewed(tile ? undefined : 'featured_redemption_viewed', { source, type });
  useEffect(() => share({ completed: false }), []);

  const press = () => {
    share({ endAt: new Date(Date.now() + (TestMode.testing ? 3000 : 10_000)) });
    if (isRecord(message)) Lib.Message.fireCTA(message);
    else bump(points, testMode);
  };

  return (
    <View style={styles.container}>
      {!buttonOnly && <SocialProof textColor={textColor} />}
      <View style={!buttonOnly && !tile && styles.apart}>
        {endAt && Date.now() < endAt.getTime() ? (
          <Rest key={endAt.getTime()} endAt={endAt} />
        ) : (
          <BumpButton points={points} isDone={completed} buttonType={buttonType} onPress={press} />
        )}
      </View>
    </View>
  );
}

export const FeaturedRedemptionScreen = onPage(FeaturedRedemption);

interface ButtonProps {
  points: number;
  isDone: boolean;
  buttonType: string;
  onPress: () => void;
}

function BumpButton({ points, isDone, buttonType, onPress }: ButtonProps) {
  const shared = {
    testID: 'Fist Bump',
    text: isDone ? 'Right On' : 'Fist Bump!',
    icon: isDone ? undefined : ('fontawesome|hand-rock-o' as const),
    points: isDone ? 0 : points,
    disabled: isDone,
    style: styles.button,
    onPress,
  };
  return Lib.Feed.shouldDisplay3dButton() ? (
    <AwesomeButton {...shared} theme={isDone ? 'placeholder' : 'primary'} />
  ) : (
    <Button {...shared} buttonType={isDone ? 'placeholder' : buttonType} />
  );
}

/** Countdown that replaces the button while it is disabled. */
const Rest = ({ endAt }: { endAt: Date }) => {
  const countdown = (
    <Countdown
      end_at={endAt}
      prepend="Come back in "
      append=" for more points"
      style={styles.countdown}
      testID="FeaturedRedemption Countdown"
    />
  );
  return Lib.Feed.shouldDisplay3dButton() ? (
    <AwesomeButton theme="placeholder" disabled style={styles.button}>
      {countdown}
    </AwesomeButton>
  ) : (
    <View style={[styles.button, styles.flat]}>{countdown}</View>
  );
};

function bump(points: number, testMode: boolean) {
  const { AdMediator, Build, Event, Modals, RandomReward, Reward } = Lib;
  const pay = () =>
    Reward.create_throttled(points, {
      exp: 'none',
      notes: 'Fist Bump (fist bump)',
      point_type: 'fist_bump',
    });
  Event.track('fist_bump', { copy: 'Fist Bump!' });
  if (showsVideoAds()) {
    AdMediator.show(testMode ? 'test-video' : 'highfive-video', {
      onReward: () => setTimeout(pay, Build.isAndroid() ? 100 : 5000),
      onDismiss: () => RandomReward.refresh('high5'),
      onError: () =>
        Modals.alert("This action wasn't sponsored. Please try again.", 'Sorry, No Sponsor'),
    });
    return;
  }
  // Without delay: a member who closes the app now would lose the points.
  pay();
  setTimeout(() => {
    RandomReward.refresh('high5');
    if (!TestMode.testing) return;
    share({ completed: true });
    Lib.Persona.hourlyPrizeStep();
  }, 1000);
}

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  apart: { marginTop: 10 },
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
  flat: {
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 20,
    backgroundColor: Colors.lightGray2,
    borderRadius: 7,
  },
  countdown: { color: Colors.darkGray, fontSize: 13, fontWeight: 'bold' },
});
