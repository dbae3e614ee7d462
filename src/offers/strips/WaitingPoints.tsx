import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { PointsBubble } from '../../rewards/PointsBubble';
import { Button } from '../../ui/Button';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';

/** The points that the member's apps can still earn. Hidden when all apps are done for today. */
export function WaitingPoints() {
  const { Network, Usage } = Lib.Orbexa;
  const apps = Network.installedApps.filter(({ offer }) => Usage.canToday(offer));
  const points = Network.myAppsPointsAvailable();
  if (!apps.length || points <= 0) return null;

  const open = () => Lib.Router.goto('myapps', { source: 'ad_carousel' });
  return (
    <Pressable role="button" aria-label="My Apps" onPress={open} style={styles.bar}>
      <View style={styles.row}>
        {apps.slice(0, 5).map(({ id, icon, offer }) => (
          <Image
            key={id}
            source={{ uri: icon ?? offer?.icon ?? '' }}
            style={styles.icon}
            imageStyle={styles.rounded}
          />
        ))}
      </View>
      <View style={styles.row}>
        <PointsBubble
          points={points}
          plus
          style={styles.points}
          testID="MyApps Total Points Available"
        />
        <Text style={styles.text}>points waiting in My Apps</Text>
        <Button
          text="Go"
          buttonType="blue"
          size="small"
          style={styles.button}
          onPress={open}
          testID="Go to My Apps Button"
        />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { rowGap: 10, padding: 15, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 10 },
  icon: { width: 40, height: 40 },
  rounded: { borderRadius: 10 },
  points: { width: 'auto', padding: 6, paddingHorizontal: 12 },
  text: { flex: 1, color: Colors.gray6, fontSize: 15, lineHeight: 19 },
  button: { width: 64, marginTop: 0 },
});
