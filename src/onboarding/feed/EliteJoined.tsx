import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { ConfettiCannon } from '../../ui/ConfettiCannon';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { FadeIn } from '../setup/FadeIn';
import { usePassed } from '../setup/usePassed';

/** Celebrates a member's first purchase, which brings a second reward. */
export function EliteJoined({ source = '' }: { source?: string }) {
  const isReady = usePassed(1000);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => Lib.Event.track('elite_joined_viewed', { source }), []);
  useEffect(() => {
    if (isReady) Lib.Member.load();
  }, [isReady]);

  const text = [styles.text, { color: Theme.text() }, Theme.textShadow()];
  return (
    <View style={styles.screen}>
      <Page>
        <SVG name="star" size={140} shadow shadowElevation={7} style={styles.star} />
        <Text role="heading" style={[text, styles.title]}>
          CONGRATS!
        </Text>
        <Text style={[text, styles.line]}>You just made your first in-app purchase!</Text>
        <Text style={text}>
          After you earn your first gift card, we'll give you a purchase bonus of 45,000 points.
          That's enough for a second $5 gift card!
        </Text>
        <FadeIn isShown={isReady}>
          <AwesomeButton text="Keep Playing" onPress={Lib.Router.goHome} />
        </FadeIn>
      </Page>
      <ConfettiCannon />
    </View>
  );
}

const { SCREEN_HEIGHT, SCREEN_SIZE } = Dimensions;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  star: { marginTop: SCREEN_HEIGHT / (SCREEN_SIZE === 'small' ? 12 : 8), marginBottom: 20 },
  text: { maxWidth: '80%', marginBottom: 15, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  title: { marginBottom: 5, fontSize: 40, lineHeight: 48, fontWeight: 'bold' },
  line: { maxWidth: '60%', fontSize: 24, lineHeight: 32 },
});
