/*
 * Makes an invitation offer to members who have not invited anyone yet, and shows progress to the
 * others. The friends list and the tracked 'app_invite_started' event together give hasInvited;
 * this flag and the count then choose the content, the button and the screen that it opens.
 * Loading ends in an empty tile, with all hooks called before that return.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { formatNumber } from '../lib/records/points';
import { countOf } from '../messaging/friends/friends';
import { InviteButton } from '../messaging/friends/InviteButton';
import { InviteOffer } from '../messaging/friends/InviteOffer';
import { useFriends } from '../messaging/friends/useFriends';
import { DollarValueBubble } from '../rewards/DollarValueBubble';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { Text } from '../ui/Text';
import { CardTile } from '../ui/tiles/CardTile';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { useReservedHeight } from '../ui/tiles/TileSlot';

/** Asks the member to invite friends, or shows how many have installed the app. */
export function SocialTile() {
  const { data: friends, hasFailed } = useFriends();
  // A failed load counts as finished. The tile then appears with a count of 0 and does not stay
  // empty.
  const isLoading = !friends && !hasFailed;
  useReservedHeight(isLoading);
  if (isLoading) return <HomeFeedEmptyTile />;

  const count = friends ? countOf(friends) : 0;
  // Someone who started an invitation that has not led to an install has a count of 0 but still
  // counts as having invited; the tracked event covers this case.
  const hasInvited = count > 0 || Boolean(Lib.Event.has_tracked('app_invite_started'));
  // Used only by the AwesomeButton. A member who has invited but has a count of 0 gets the
  // InviteButton in its place, so 'recruit_progress' is reached from here only with a count above
  // 0.
  const open = () => {
    Lib.Event.track('social_tile_pressed');
    Lib.Router.goto(hasInvited ? 'recruit_progress' : 'invite_details', { source: 'social_tile' });
  };
  return (
    <CardTile
      icon={hasInvited ? undefined : 'star_cluster'}
      iconSize={140}
      style={styles.card}
      testID="SocialTileView"
    >
      {hasInvited ? (
        <Invited count={count} />
      ) : (
        <>
          <Text style={styles.caption}>INVITE YOUR FRIENDS</Text>
          <InviteOffer />
        </>
      )}
      {hasInvited && !count ? (
        <InviteButton cta="Invite More Friends" />
      ) : (
        <AwesomeButton
          text={hasInvited ? 'Invite & See Progress' : 'Learn More'}
          style={{ width: Dimensions.SCREEN_WIDTH - 80 }}
          onPress={open}
        />
      )}
    </CardTile>
  );
}

/**
 * Rendered only when hasInvited is true, so a count of 0 means that an invitation was started
 * without a counted friend. The gift card text then replaces a discouraging zero.
 */
function Invited({ count }: { count: number }) {
  // Noun and verb are chosen as a pair: 1 gives '1 friend has installed so far!' and 3 gives '3
  // friends have installed so far!'
  const [friends, have] = count === 1 ? ['friend', 'has'] : ['friends', 'have'];
  return (
    <View style={styles.row}>
      <DollarValueBubble value={5} size={60} sun />
      <View>
        {count ? (
          <>
            <Text style={styles.text}>
              <Text style={[styles.text, styles.bold]}>
                {formatNumber(count)} {friends}
              </Text>{' '}
              {have}
            </Text>
            <Text style={styles.text}>installed so far!</Text>
          </>
        ) : (
          <>
            <Text style={[styles.text, styles.bold]}>Earn $5 gift cards</Text>
            <Text style={styles.text}>by inviting friends!</Text>
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: Colors.paleYellow },
  caption: { marginBottom: 10, color: Colors.gray, fontSize: 14, letterSpacing: 2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 20,
    marginTop: 25,
    marginBottom: 10,
  },
  text: { fontSize: 22, lineHeight: 28 },
  bold: { fontWeight: 'bold' },
});
