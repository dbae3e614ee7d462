import { StyleSheet } from 'react-native';
import { useViewed } from '../../lib/tracking/useViewed';
import { DidNotLoad } from '../../ui/DidNotLoad';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';
import { type Tab, Tabber } from '../../ui/Tabber';
import { CheersTab } from './CheersTab';
import { type Friends, friendsInProgress } from './friends';
import { InviteButton } from './InviteButton';
import { InvitesTab } from './InvitesTab';
import { GoldText, PageText, TitleText } from './texts';
import { useFriends } from './useFriends';
import { WinsTab } from './WinsTab';

/** Shows the progress of the member's friends and what they have earned the member. */
export function RecruitProgress({ page }: { page?: string }) {
  const { data: friends, hasFailed, refresh, isRefreshing } = useFriends();
  useViewed('social_progress_viewed');

  return (
    <Page solid onRefresh={refresh} isRefreshing={isRefreshing} testID="RecruitProgress">
      <SVG name="star_cluster" size={120} style={styles.stars} />
      <PageText style={styles.caption}>INVITE YOUR FRIENDS</PageText>
      <TitleText>
        <GoldText>Get a $5 gift card </GoldText>
        when they earn their first gift card!
      </TitleText>
      <InviteButton containerStyle={styles.button} />
      {friends && (
        <Tabber tabs={tabsOf(friends)} selected={page} width={Dimensions.SCREEN_WIDTH - 80} />
      )}
      {!friends && (!hasFailed || isRefreshing) && <Loader style={styles.loader} />}
      {hasFailed && !isRefreshing && (
        <DidNotLoad what="The list of your friends" onRetry={refresh} />
      )}
    </Page>
  );
}

function tabsOf(friends: Friends): Tab[] {
  const tabs: Tab[] = [
    {
      name: 'INVITES',
      children: ({ navigation }) => <InvitesTab friends={friends} onOpen={navigation.navigate} />,
    },
  ];
  if (friendsInProgress(friends).length) {
    tabs.push({ name: 'CHEERS', children: <CheersTab friends={friends} /> });
  }
  if (friends.conversions) tabs.push({ name: 'WINS', children: <WinsTab friends={friends} /> });
  return tabs;
}

const styles = StyleSheet.create({
  // The icon has empty space around the stars.
  stars: { marginVertical: -20 },
  caption: { marginVertical: 10, fontSize: 14, fontWeight: 'bold', letterSpacing: 2 },
  button: { marginTop: 20 },
  loader: { height: 250 },
});
