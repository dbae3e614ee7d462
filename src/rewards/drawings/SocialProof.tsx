/*
 * Shows one redemption picked at random from the recent ones, or an invitation with the program's
 * icon. There are three states: a blank placeholder while loading, a member, or the invitation if
 * the list is empty or the request failed. Loading has an effect beyond this component: for an
 * empty list, useRecentRedemptions also takes the fist bump step out of the training camp.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Avatar } from '../../ui/Avatar';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { nameOf } from '../redemption/orders';
import { useRecentRedemptions } from './useWinners';

/** Shows a member who has just redeemed a reward, or an invitation if there is none. */
export function SocialProof({ textColor }: { textColor: string }) {
  const { data: redemptions, hasFailed } = useRecentRedemptions();
  // Keeps the same member when the component renders again.
  const [luck] = useState(Math.random);
  // The placeholder is as large as the picture, so the height hardly changes when the data
  // arrives. After a failure there is nothing to wait for, and the invitation follows.
  if (!redemptions && !hasFailed) return <View style={styles.picture} />;

  const color = { color: textColor };
  // `luck` is at least 0 and below 1, so the index stays within the list: 0.5 with 3 redemptions
  // gives 1, the second. An empty list gives index 0, thus undefined and the invitation.
  const redemption = redemptions?.[Math.floor(luck * redemptions.length)];
  const { Prize, Program } = Lib;
  return (
    <View style={styles.row}>
      <Image
        source={{
          uri: redemption ? Prize.image(redemption.prize) : Program.current.mobile_app_icon,
        }}
        resizeMode="contain"
        style={styles.picture}
        imageStyle={!redemption && styles.appIcon}
      />
      {redemption && <Avatar size={40} style={styles.avatar} />}
      <View style={styles.texts}>
        <Text style={[styles.title, color]}>
          {redemption ? `${redemption.name || 'Someone'} just redeemed` : invitation()}
        </Text>
        <Text style={[styles.text, color]} numberOfLines={2}>
          {redemption ? nameOf(redemption) : 'show some love & get some points'}
        </Text>
      </View>
    </View>
  );
}

function invitation() {
  const { fullname } = Lib.Program.team();
  // Comes before the team name, so this program keeps its own wording even if a team is set.
  if (Lib.Program.is('gridiron-universal')) return 'Love Gridiron General?';
  return fullname ? `Love your ${fullname}?` : `Love ${Lib.Program.current.name}?`;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10 },
  picture: { width: 100, height: 100 },
  appIcon: { borderRadius: 20 },
  avatar: {
    alignSelf: 'flex-end',
    marginLeft: -25,
    borderWidth: 2,
    borderColor: Colors.offWhite,
  },
  texts: { flexShrink: 1, marginLeft: 12 },
  title: { fontSize: 16, fontWeight: 'bold' },
  text: { marginTop: 3, fontSize: 14, lineHeight: 19 },
});
