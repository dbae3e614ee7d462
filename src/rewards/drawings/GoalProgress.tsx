/*
 * Draws the goal ring with the actions that fit the member's state: choose a prize, look at more
 * rewards, or redeem. The state is read from Lib.CheckPoints and Lib.Prize on each render, and
 * nothing is kept here. The ways to other screens go through leaveFor, which closes the modal
 * before it navigates. MyProgress renders this card with `modal` set, which adds the close button,
 * the streak header and the list of further prizes.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber, toPoints } from '../../lib/records/points';
import { Button } from '../../ui/Button';
import { Ion } from '../../ui/icons/Ion';
import { Text } from '../../ui/Text';
import { RedeemSoonPrizes } from '../catalogue/RedeemSoonPrizes';
import { GoalRing } from '../GoalRing';
import { BonusHeader } from '../points/BonusHeader';

/** Shows the progress towards the chosen prize. `modal` adds the streak and other prizes. */
export function GoalProgress({ modal = false }: { modal?: boolean }) {
  const { CheckPoints, Prize } = Lib;
  const hasPrize = CheckPoints.prize_chosen();
  // The name is read below even when no prize is chosen, so this has to be an object in that case
  // too. An empty name gives the label "Choose a reward".
  const prize = Prize.chosen();
  const days = Prize.days_to_earn();
  // A percentage: "Redeem" appears from 100 on, so 44,999 of 45,000 points are not enough.
  const progress = Prize.progress();
  // 0 stands for "no former price" and hides the "from" line, be it that the prize has no discount
  // or that its variant names no original points.
  const original = Prize.discount_eligible(prize) ? toPoints(prize.variant?.original_points) : 0;
  const browse = () => leaveFor(() => Prize.openGiftCards('goal_progress'));
  // A press on the ring opens the chosen prize. Without one it does the same as "Choose" and
  // "More".
  const open = hasPrize ? () => leaveFor(() => Lib.Router.goto('prize', { prize })) : browse;

  return (
    <View style={styles.card}>
      {modal && (
        <Pressable
          role="button"
          aria-label="Close"
          testID="Close Modal Button"
          hitSlop={10}
          style={styles.close}
          onPress={() => Lib.Modals.close()}
        >
          <Ion name="md-close" size={26} color={Colors.gray6} />
        </Pressable>
      )}
      {modal && days > 0 && <BonusHeader />}
      <View style={styles.circle}>
        <Pressable role="button" aria-label={prize.name || 'Choose a reward'} onPress={open}>
          <GoalRing />
        </Pressable>
        {!hasPrize && (
          <View style={styles.choose}>
            <Button size="small" buttonType="blue" text="Choose" onPress={browse} />
          </View>
        )}
      </View>
      {original > 0 && <Text style={styles.original}>from {formatNumber(original)}</Text>}
      <View style={styles.buttons}>
        <Button {...small} buttonType="blue" text="More" lightText="Rewards" onPress={browse} />
        {progress >= 100 && (
          <Button
            {...small}
            buttonType="green"
            text="Redeem"
            lightText="NOW"
            onPress={() => leaveFor(Prize.redeem)}
          />
        )}
      </View>
      {modal && (
        <View style={styles.more}>
          <RedeemSoonPrizes />
        </View>
      )}
    </View>
  );
}

/** Closes the card first, because other screens open behind it. */
function leaveFor(open: () => void) {
  // Runs without the modal as well, because this function does not know how the card is shown.
  Lib.Modals.close();
  open();
}

/**
 * `as const` keeps 'small' a literal type; as a plain string it could fail to match the sizes that
 * Button accepts when it is spread there.
 */
const small = { size: 'small', style: { width: 140, marginTop: 0 } } as const;

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    paddingVertical: 20,
    paddingHorizontal: 10,
    backgroundColor: Colors.offWhite,
    borderRadius: 10,
  },
  close: { alignSelf: 'flex-end', marginTop: -8, marginRight: 4 },
  circle: { marginTop: 15 },
  choose: { position: 'absolute', top: -15, left: -40, width: 90 },
  original: { color: Colors.gray6, fontStyle: 'italic' },
  buttons: { flexDirection: 'row', columnGap: 10, marginTop: 10 },
  more: { marginTop: 30 },
});
