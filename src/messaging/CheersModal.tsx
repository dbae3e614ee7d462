import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { Util } from '../lib/Util';
import { ConfettiCannon } from '../ui/ConfettiCannon';
import { SVG } from '../ui/icons/SVG';
import { ModalCard, ModalCardText } from '../ui/ModalCard';
import { Text } from '../ui/Text';
import type { MessageRecord } from './MessageModel';

const badge = 90;

/** Shows a friend's cheer with confetti: `Modals.component(<CheersModal message={…} />)`. */
export function CheersModal({ message }: { message: MessageRecord }) {
  const { id, title, body } = message;
  useEffect(() => {
    Lib.Event.track('social_cheer_viewed');
    Lib.Message.track_view(id);
  }, [id]);

  return (
    <>
      <View style={styles.sky}>
        <ConfettiCannon />
      </View>
      <ModalCard
        closeTestID="Close CheersModal Button"
        testID="CheersModal"
        fsClass="fs-mask"
        style={styles.card}
      >
        <View style={styles.badge}>
          <SVG name="clapping" size={badge * 0.6} />
        </View>
        <Text role="heading" style={styles.title}>
          {Util.cleanString(title)}
        </Text>
        <ModalCardText style={styles.body}>{Util.cleanString(body)}</ModalCardText>
      </ModalCard>
    </>
  );
}

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, bottom: '20%', pointerEvents: 'none' },
  card: { paddingBottom: 25 },
  badge: {
    width: badge,
    height: badge,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: -badge / 2,
    backgroundColor: Colors.offWhite,
    borderRadius: badge / 2,
  },
  title: { marginTop: 5, fontSize: 24, fontWeight: 'bold', textAlign: 'center' },
  body: { marginTop: 10 },
});
