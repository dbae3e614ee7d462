/*
 * Shows the dollars earned, then the friends as tiers of bubbles, then one suggestion for what to
 * do next. tiersOf sorts and slices the friends, and Tier colours a bubble for each one whose
 * progress has reached 100. The parent switches tabs through onOpen.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { formatNumber } from '../../lib/records/points';
import { DollarValueBubble } from '../../rewards/DollarValueBubble';
import { AwesomeButton } from '../../ui/AwesomeButton';
import {
  countOf,
  dollarsEarned,
  type Friend,
  type Friends,
  friendsInProgress,
  friendsPerTier,
  tierBonus,
} from './friends';
import { GoldText, PageText, TitleText } from './texts';

interface Props {
  friends: Friends;
  onOpen: (tab: 'CHEERS' | 'WINS') => void;
}

/** Shows what invitations have earned so far, and how far each friend is. */
export function InvitesTab({ friends, onOpen }: Props) {
  // Cheering takes precedence over wins in the sentence, the label and the tab that opens, so the
  // three have to keep the same order. With neither, there is no button.
  const canCheer = friendsInProgress(friends).length > 0;
  const hasWins = friends.conversions > 0;
  return (
    <View style={styles.tab} testID="RecruitProgressTile">
      <TitleText>
        You've earned
        <GoldText> ${dollarsEarned(friends)} in gift cards </GoldText>
        from invites!
      </TitleText>
      {tiersOf(friends).map((group, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: tiers have no id and never change their order
        <Tier key={index} group={group} bonus={tierBonus(friends, index + 1)} />
      ))}
      <PageText style={styles.text}>
        <GoldText>{formatNumber(countOf(friends))} of your friends </GoldText>
        have installed from your invites so far!{' '}
        {canCheer
          ? 'Encourage them along by sending them a cheer!'
          : hasWins
            ? 'See what your friends have earned you so far!'
            : 'Keep inviting more of your friends!'}
      </PageText>
      {(canCheer || hasWins) && (
        <AwesomeButton
          text={canCheer ? 'Send A Cheer' : 'See Wins'}
          style={styles.button}
          onPress={() => onOpen(canCheer ? 'CHEERS' : 'WINS')}
        />
      )}
    </View>
  );
}

/** Ten friends in two rows. The last bubble shows the bonus for the tenth friend. */
function Tier({ group, bonus }: { group: Friend[]; bonus: number }) {
  return (
    <View style={styles.tier}>
      {Array.from({ length: friendsPerTier }, (_, index) => {
        // The group is sorted by progress, so the last bubble turns gold only when the whole tier
        // has arrived.
        const isLast = index === friendsPerTier - 1;
        const isReached = hasArrived(group[index]);
        const reached = isLast ? Colors.getGold() : Colors.primary();
        return (
          <DollarValueBubble
            // biome-ignore lint/suspicious/noArrayIndexKey: the bubbles never change their order
            key={index}
            value={isLast ? bonus : 5}
            color={isReached ? reached : Colors.pale(isLast)}
            containerStyle={!isReached && styles.toCome}
          />
        );
      })}
    </View>
  );
}

/**
 * An empty place in a tier and a friend without progress both count as 0.
 */
const hasArrived = (friend?: Friend) => (friend?.recruitment_progress ?? 0) >= 100;

/** Groups of ten friends, those with the most progress first. The last tier is never shown. */
function tiersOf({ recruits, bonus_schedule }: Friends) {
  // toReversed makes a copy, so sorting leaves the loaded friends untouched. The sort is stable:
  // among equals, the friend later in the server's list comes first.
  const sorted = recruits
    .toReversed()
    .sort((a, b) => (b.recruitment_progress ?? 0) - (a.recruitment_progress ?? 0));
  // 23 friends and a schedule of 5 give min(3, 4) = 3 tiers, the last with 3 friends and 7 pale
  // bubbles. An empty schedule gives -1, hence the clamp to 0.
  const count = Math.min(Math.ceil(sorted.length / friendsPerTier), bonus_schedule.length - 1);
  return Array.from({ length: Math.max(count, 0) }, (_, index) =>
    sorted.slice(index * friendsPerTier, (index + 1) * friendsPerTier),
  );
}

/**
 * A tier is 5 × 50 + 4 × 12 = 298 wide, exactly five bubbles with their gaps, so ten wrap into two
 * rows.
 */
const bubble = 50;
const gap = 12;

const styles = StyleSheet.create({
  tab: { alignItems: 'center', paddingHorizontal: 15 },
  tier: {
    width: 5 * bubble + 4 * gap,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap,
    marginTop: 25,
  },
  toCome: { opacity: 0.9 },
  text: { marginVertical: 25 },
  button: { width: 150, height: 50 },
});
