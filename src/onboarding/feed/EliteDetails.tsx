import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Theme } from '../../account/Theme';
import { getInstalledApps } from '../../app/state/selectors';
import { Lib } from '../../lib/Lib';
import { useViewed } from '../../lib/tracking/useViewed';
import { AppPages } from '../../offers/browsing/AppPages';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { EliteOffer } from './EliteOffer';

/** Explains how a purchase earns a second reward, and shows the member's apps. */
export function EliteDetails() {
  const apps = useSelector(getInstalledApps);
  useViewed('elite_details_viewed');
  const textStyle: StyleProp<TextStyle> = [{ color: Theme.text() }, Theme.textShadow()];
  const text = [styles.text, textStyle];
  const heading = [styles.heading, textStyle];
  return (
    <Page solid testID="EliteDetails">
      <SVG name="star_cluster" height={SCREEN_WIDTH / 4} width={SCREEN_WIDTH / 3} />
      <EliteOffer style={textStyle} />
      <Text role="heading" style={heading}>
        How Does This Work?
      </Text>
      <Text style={text}>
        It's easy! All you have to do is spend $4.99 or more in any of your installed apps that have
        available purchases BEFORE you earn your first gift card.
      </Text>
      <Text style={text}>
        Then, AFTER you earn your first gift card, you'll get a purchase bonus of 45,000 points,
        enough for a second $5 gift card!
      </Text>
      <Text style={text}>
        Basically, we're offering you a free $4.99 purchase in any game you like, but you must earn
        your first gift card to get the bonus!
      </Text>
      <View style={[styles.bar, { backgroundColor: Theme.contrastColor() }]} />
      <Text role="heading" style={heading}>
        Want to try it now?
      </Text>
      <Text style={text}>
        Choose your favorite app from below and look for the green activity buttons.
      </Text>
      <AppPages apps={apps} width={SCREEN_WIDTH - 60} />
      <AwesomeButton
        text="See All My Apps"
        onPress={() => Lib.Router.goto('myapps', { source: 'installed_apps_grid' })}
      />
    </Page>
  );
}

const { SCREEN_WIDTH } = Dimensions;

const styles = StyleSheet.create({
  heading: {
    marginTop: 20,
    marginBottom: 5,
    fontSize: 24,
    lineHeight: 32,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  text: { maxWidth: '80%', marginBottom: 15, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  bar: { width: SCREEN_WIDTH / 5, height: 3, marginTop: 10, borderRadius: 2 },
});
