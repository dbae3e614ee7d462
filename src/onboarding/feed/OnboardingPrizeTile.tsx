import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { ProgressBar } from '../../ui/ProgressBar';
import { Text } from '../../ui/Text';
import { CardTile } from '../../ui/tiles/CardTile';
import { FirstRewardPicture, firstRewardDate } from './FirstReward';

/** Shows a new member the first reward and their progress towards it. */
export function OnboardingPrizeTile() {
  const { Member, Router } = Lib;
  const hasTakenSteps = Member.allOnboardingStepsComplete();
  const percent = Math.floor((toPoints(Member.current.points) / Member.onboardingPoints()) * 100);
  const isEarned = hasTakenSteps && percent >= 100;
  const hint = hasTakenSteps
    ? 'Earn 45k points to redeem'
    : percent >= 100 && 'Finish all steps to redeem';
  const renderContent = () => {
    if (!isEarned) {
      return (
        <>
          <View style={styles.progress}>
            <ProgressBar percent={percent} style={styles.bar} />
            <Text style={styles.goal}>45k</Text>
          </View>
          {hint && <Text style={styles.hint}>{hint}</Text>}
        </>
      );
    }
    if (toPoints(Member.current.redemption_count) > 0) {
      return <AwesomeButton disabled text="Redeemed" textShadow={false} style={styles.button} />;
    }
    return (
      <AwesomeButton
        theme="gold"
        text="Redeem Now!"
        style={styles.button}
        onPress={() => Router.goto('onboarding_completion')}
      />
    );
  };

  return (
    <CardTile
      icon={<FirstRewardPicture width={pictureWidth} />}
      iconSize={0.76 * pictureWidth}
      title="Your $5 Gift Card"
      subtitle={`Earn this reward by ${firstRewardDate()}!`}
      testID="OnboardingPrizeTileView"
    >
      {renderContent()}
    </CardTile>
  );
}

const pictureWidth = 110;

const styles = StyleSheet.create({
  button: { width: Dimensions.SCREEN_WIDTH / 2 },
  progress: { flexDirection: 'row', alignItems: 'center', columnGap: 10 },
  bar: { width: Dimensions.SCREEN_WIDTH - 130, height: 25, marginTop: 0 },
  goal: { color: Colors.gray, fontSize: 18, fontWeight: 'bold' },
  hint: { marginTop: 12, fontSize: 16, fontWeight: 'bold', fontStyle: 'italic' },
});
