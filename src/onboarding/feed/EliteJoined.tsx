import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { useViewed } from '../../lib/tracking/useViewed';
import { Text } from '../../ui/Text';
import { Celebration } from '../setup/Celebration';

/** Celebrates the member's first purchase, which earns a second reward. */
export function EliteJoined({ source = '' }: { source?: string }) {
  useViewed('elite_joined_viewed', { source });
  useEffect(() => {
    Lib.Member.load();
  }, []);

  const text = [styles.text, { color: Theme.text() }, Theme.textShadow()];
  return (
    <Celebration callToAction="Keep Playing" onPress={Lib.Router.closeAnnouncement}>
      <Text role="heading" style={[text, styles.title]}>
        CONGRATS!
      </Text>
      <Text style={[text, styles.line]}>You just made your first in-app purchase!</Text>
      <Text style={text}>
        After you earn your first gift card, we'll give you a purchase bonus of 45,000 points.
        That's enough for a second $5 gift card!
      </Text>
    </Celebration>
  );
}

const styles = StyleSheet.create({
  text: { maxWidth: '80%', fontSize: 16, lineHeight: 22, textAlign: 'center' },
  title: { marginBottom: 5, fontSize: 40, lineHeight: 48, fontWeight: 'bold' },
  line: { maxWidth: '60%', marginBottom: 15, fontSize: 24, lineHeight: 32 },
});
