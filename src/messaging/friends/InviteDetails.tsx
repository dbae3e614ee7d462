/*
 * Puts the offer, the invite button, three illustrated steps and the milestone bonuses on one
 * page. The friends from useFriends matter only to the milestones; everything above them is drawn
 * at once, whatever becomes of the request. Milestones turns each positive entry of bonus_schedule
 * into a Tier and shows a skeleton while there is no data. The amounts in the prose are literals,
 * except for the maximum, which comes from dollarsToEarn.
 */
import { Text as InnerText, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { useViewed } from '../../lib/tracking/useViewed';
import { DollarValueBubble } from '../../rewards/DollarValueBubble';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { Page } from '../../ui/Page';
import { Skeleton } from '../../ui/Skeleton';
import { dollarsToEarn, type Friends, pointsPerDollar } from './friends';
import { InviteButton } from './InviteButton';
import { InviteOffer } from './InviteOffer';
import { PageText, TitleText } from './texts';
import { useFriends } from './useFriends';

/** Explains how invitations work and what they pay. */
export function InviteDetails() {
  const { data: friends, hasFailed } = useFriends();
  // Decides about the whole milestone section. While the request is running it is true, so the
  // skeleton shows; a failure without data makes it false and the section disappears. Once there
  // are friends, only their schedule counts: an empty one hides the section, even though the
  // request succeeded.
  const hasMilestones = friends ? friends.bonus_schedule.length > 0 : !hasFailed;
  useViewed('social_details_viewed');

  return (
    <Page solid testID="InviteDetails">
      <SVG name="star_cluster" size={120} style={styles.stars} />
      <PageText style={styles.caption}>SPECIAL OFFER!</PageText>
      <InviteOffer style={[Theme.textShadow(), { color: Theme.text() }]} />
      <InviteButton />
      <TitleText style={styles.heading}>How Does This Work?</TitleText>
      <PageText style={[styles.bold, { color: Theme.gold() }]}>
        To invite your friends, share your personalized link using the button above!
      </PageText>
      <PageText style={styles.text}>
        Then, for any of your invites who install{' '}
        <InnerText style={styles.edition}>{Lib.Program.name()}</InnerText> using your link AND get
        their first gift card, we'll give YOU 45,000 bonus points (enough for a $5 gift card).
      </PageText>
      <Steps />
      {hasMilestones && <Milestones friends={friends} />}
    </Page>
  );
}

/**
 * An arrow is 20 high and starts 15 down, so its middle is at 15 + 10 = 25, level with the middle
 * of the 50-high icon. Changing one of these sizes means adjusting the others.
 */
const Steps = () => (
  <View style={styles.steps}>
    <View style={styles.step}>
      <SVG name="typing_bubble" size={50} />
      <PageText style={styles.label}>{'Invite Your\nFriend'}</PageText>
    </View>
    <SVG name="arrow_next" size={20} style={styles.arrow} />
    <View style={styles.step}>
      <DollarValueBubble value={5} />
      <PageText style={styles.label}>{'They Earn\nA Gift Card'}</PageText>
    </View>
    <SVG name="arrow_next" size={20} style={styles.arrow} />
    <View style={styles.step}>
      <DollarValueBubble value={5} sun />
      <PageText style={styles.label}>{'You Get\nOne Too'}</PageText>
    </View>
  </View>
);

/** Every tenth friend pays more. */
const Milestones = ({ friends }: { friends?: Friends }) => (
  <>
    <TitleText style={styles.heading}>Extra Bonus For Milestones</TitleText>
    <PageText style={styles.text}>
      To make the offer extra sweet, we'll give you even more bonus points for every 10th person you
      invite who earns their first gift card:
    </PageText>
    {friends ? (
      <>
        <View style={styles.tiers}>
          {friends.bonus_schedule.map(
            (bonus, index) =>
              // biome-ignore lint/suspicious/noArrayIndexKey: tiers have no id and never change their order
              bonus > 0 && <Tier key={index} friendNumber={10 * (index + 1)} bonus={bonus} />,
          )}
        </View>
        <PageText style={styles.text}>
          If you can get 50 people to get their first gift card, you'll have earned $195 in gift
          cards!
        </PageText>
        <PageText style={styles.text}>
          We have to cut you wild ones off at ${formatNumber(dollarsToEarn(friends))} max earnings
          from invites, but we might also have to send you cookies or something.
        </PageText>
      </>
    ) : (
      <Skeleton style={styles.skeleton}>
        <View style={styles.bar} />
        <View style={styles.bar} />
        <View style={styles.bar} />
      </Skeleton>
    )}
  </>
);

/**
 * `bonus` is in dollars; the bubble shows it as it is, and the text multiplies it by
 * pointsPerDollar. The friend number comes from the position in the full schedule, before zeros
 * are skipped: [10, 0, 20] gives rows for the 10th and the 30th friend, and none for the 20th.
 */
const Tier = ({ friendNumber, bonus }: { friendNumber: number; bonus: number }) => (
  <View style={styles.tier}>
    <PageText style={styles.friendNumber}>{TimeHelper.ordinal(friendNumber)}</PageText>
    <PageText style={styles.equals}>=</PageText>
    <DollarValueBubble value={bonus} color={Colors.getGold()} />
    <PageText style={[styles.points, { color: Theme.gold() }]}>
      {formatNumber(bonus * pointsPerDollar)} points
    </PageText>
  </View>
);

/**
 * Without `as const` the weight would widen to `string`, which the style types don't accept once
 * it is spread into the styles below.
 */
const boldText = { fontWeight: 'bold' } as const;

/**
 * The fixed width of `friendNumber` and the stretching, right-aligned `points` keep the columns in
 * line from tier to tier. `tiers` and `skeleton` share one width, so the rows replace the bars in
 * the same place.
 */
const styles = StyleSheet.create({
  // The icon has empty space around the stars.
  stars: { marginVertical: -20 },
  caption: { marginVertical: 10, fontSize: 14, fontWeight: 'bold', letterSpacing: 2 },
  heading: { marginTop: 35, marginBottom: 10 },
  text: { marginBottom: 15 },
  bold: { marginBottom: 15, fontWeight: 'bold' },
  edition: { fontStyle: 'italic' },
  steps: { flexDirection: 'row', justifyContent: 'center', marginTop: 10 },
  step: { width: 95, alignItems: 'center' },
  arrow: { marginTop: 15 },
  label: { marginTop: 10, fontSize: 14, lineHeight: 18 },
  tiers: { width: Dimensions.SCREEN_WIDTH - 80, marginBottom: 15 },
  tier: { flexDirection: 'row', alignItems: 'center', columnGap: 15, paddingVertical: 6 },
  equals: boldText,
  friendNumber: { ...boldText, width: 55, textAlign: 'left' },
  points: { ...boldText, flex: 1, textAlign: 'right' },
  skeleton: { width: Dimensions.SCREEN_WIDTH - 80 },
  bar: { height: 50, marginBottom: 12, borderRadius: 25 },
});
