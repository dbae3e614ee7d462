import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { ConfirmPhoneNumber } from '../../account/ConfirmPhoneNumber';
import { FormScreen } from '../../account/FormScreen';
import { UserSettings } from '../../account/UserSettings';
import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import type { PersonalData } from '../../lib/records/memberRecords';
import { toPoints } from '../../lib/records/points';
import { usePolling } from '../../lib/server/usePolling';
import { Throttle } from '../../lib/Throttle';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { Button } from '../../ui/Button';
import { Countdown } from '../../ui/Countdown';
import { Image } from '../../ui/Image';
import { Loader } from '../../ui/Loader';
import { Text } from '../../ui/Text';
import { mayOrderSticker, orderSticker } from './orderSticker';

interface Props {
  /** The first day on which a new member can order a sticker. The sign-up is on day 1. */
  min_day?: number | string;
  /** A message whose call to action is completed by the order. */
  message?: Record<string, unknown>;
  onOrderComplete?: () => void;
}

/** The form with which new members order a free sticker by mail. */
export function StickerForm({ min_day = 2, message, onOrderComplete }: Props) {
  const [isOrdered, setOrdered] = useState(false);
  const phone = usePhone();

  useEffect(() => {
    Throttle.once('Event.track.sticker_earned', () => Lib.Event.track('sticker_earned'));
  }, []);

  const order = async (person: PersonalData) => {
    if (!(await orderSticker(person))) return false;
    // A link can only pass a text here.
    if (isRecord(message)) Lib.Message.fireCTA(message);
    if (typeof onOrderComplete === 'function') onOrderComplete();
    setOrdered(true);
    return true;
  };

  if (isOrdered) return <Ordered />;
  if (Lib.Member.day() < toPoints(min_day)) return <Tomorrow />;
  if (!mayOrderSticker()) {
    return (
      <Notice>
        <Sticker size={200} />
        <Text style={styles.text}>Stickers are for new players only.</Text>
      </Notice>
    );
  }
  if (phone.isLoading) return <Loader />;
  return (
    <FormScreen>
      <View style={styles.header}>
        <Sticker size={90} />
        <View style={styles.texts}>
          <Text role="heading" style={styles.title}>
            Get your sticker!
          </Text>
          <Text style={[styles.text, styles.left]}>
            {phone.isConfirmed
              ? "Give us your address and we'll send you your sticker ASAP."
              : "Let's confirm your phone number to setup your account."}
          </Text>
        </View>
      </View>
      {phone.isConfirmed ? (
        <UserSettings formOnly cta="Send My Sticker" onSave={order} />
      ) : (
        <ConfirmPhoneNumber onConfirm={phone.confirm} />
      )}
    </FormScreen>
  );
}

/** Whether the phone number is confirmed. For some members, only the personal data says so. */
function usePhone() {
  const [isKnown, setConfirmed] = useState<boolean>();
  const isConfirmed = Lib.Member.current.phone_verification_status === 'verified' || isKnown;
  usePolling(isConfirmed === undefined, async () => {
    const person = await Lib.Member.fetchPII();
    if (person || Lib.JWT.isClosed()) setConfirmed(Boolean(person?.confirmed_phone_number));
  });
  return { isConfirmed, isLoading: isConfirmed === undefined, confirm: () => setConfirmed(true) };
}

const Ordered = () => (
  <Notice>
    <Sticker size={200} />
    <Text role="heading" style={styles.title}>
      Comin' Atcha!
    </Text>
    <Text style={styles.text}>
      Keep an eye on your mail box. We're getting your sticker in the mail NOW!
    </Text>
    <Button
      buttonType="blue"
      text="Return Home"
      style={styles.button}
      onPress={() => Lib.Router.goHome()}
    />
  </Notice>
);

function Tomorrow() {
  useEffect(remindTomorrow, []);
  return (
    <Notice>
      <Sticker size={200} />
      <Text role="heading" style={styles.title}>
        Sticker Unlocked!
      </Text>
      <Text style={styles.text}>We want to mail you a sticker 💌 📬.</Text>
      <Countdown
        prepend="Come back tomorrow ("
        append=")"
        end_at={TimeHelper.beginning_of_tomorrow()}
        style={[styles.text, styles.bold]}
      />
      <Text style={styles.text}>
        and we'll collect your delivery info to send you your sticker ASAP.
      </Text>
      <Button
        buttonType="blue"
        text="Play games while you wait"
        style={styles.button}
        onPress={() => Lib.Router.goto('more_apps')}
      />
      <Text style={styles.hint}>Games you play now will help unlock a new reward tomorrow.</Text>
    </Notice>
  );
}

/** Schedules a message for tomorrow morning, once for each phone. */
function remindTomorrow() {
  const morning = TimeHelper.beginning_of_tomorrow();
  morning.setHours(7);
  const send_at = TimeHelper.isoWithOffset(morning);
  Lib.Message.once('StickerForm.sendReminder', { name: 'Sticker Ready', send_at });
}

const Sticker = ({ size }: { size: number }) => (
  <Image
    source={{ uri: Lib.Program.s3_image('sticker-env', 'png') }}
    resizeMode="contain"
    style={{ width: size, height: size }}
  />
);

const Notice = ({ children }: { children: ReactNode }) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.notice}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 15, marginBottom: 15 },
  texts: { flex: 1 },
  page: { flex: 1, backgroundColor: Colors.offWhite },
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 30 },
  title: { color: Colors.green3, fontSize: 24, fontWeight: 'bold' },
  text: { fontSize: 16, lineHeight: 23, textAlign: 'center' },
  left: { textAlign: 'left' },
  bold: { fontWeight: 'bold' },
  button: { alignSelf: 'stretch' },
  hint: { color: Colors.gray6, fontSize: 14, lineHeight: 20, textAlign: 'center' },
});
