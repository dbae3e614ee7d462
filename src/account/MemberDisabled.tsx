import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import type { DisabledReason } from '../lib/records/memberRecords';
import { AwesomeButton } from '../ui/AwesomeButton';
import { RERiri } from '../ui/icons/RERiri';
import { Loader } from '../ui/Loader';
import { Text } from '../ui/Text';
import { Colors } from './Colors';
import { DisableBack } from './DisableBack';

interface Props {
  /** Replaces the reason from the member's record. */
  disabledReason?: string;
}

const headers = new Map<string, string>([
  ['below_min_version', 'Update Required'],
  ['emulator_detected', 'This App Does Not Support Emulator Use'],
  ['phone_verification', 'Phone Verification Failed'],
  ['out_of_country', 'IP Address Located Outside The United States'],
] satisfies [DisabledReason, string][]);

const loadingTime = 2000;

/** Replaces the app for members who can't use it, and explains why. */
export function MemberDisabled({ disabledReason = '' }: Props) {
  const [reason, setReason] = useState('');

  useEffect(() => {
    // The screen may open before the member's record has been loaded.
    const timer = setTimeout(() => {
      const type = disabledReason || ownReason();
      setReason(type);
      Lib.Event.track('member_disabled_viewed', { type });
    }, loadingTime);
    return () => clearTimeout(timer);
  }, [disabledReason]);

  return <DisableBack>{reason ? <Page reason={reason} /> : <Loader />}</DisableBack>;
}

function ownReason(): string {
  const { disabled_reason } = Lib.Member.current;
  if (disabled_reason) return disabled_reason;
  if (Lib.AppVersionHelper.isBelowMinVersion()) return 'below_min_version';
  return Lib.Device.info.is_emulator ? 'emulator_detected' : 'generic';
}

function Page({ reason }: { reason: string }) {
  const { id, player_id } = Lib.Member.current;
  const isOutdated = reason === 'below_min_version';
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.column}>
      <RERiri name="info" size={80} color={Colors.gray2} />
      <Text role="heading" style={styles.header}>
        {headers.get(reason) ?? 'This Account Has Been Disabled'}
      </Text>
      <View style={styles.rule} />
      <Text selectable style={styles.text}>
        Member ID: {id}
      </Text>
      <Text selectable style={styles.text}>
        Player ID: {player_id}
      </Text>
      {isOutdated && (
        <Text style={styles.body}>
          The current version of this app is outdated. To continue using and earning points, please
          press the button below to update to the latest version available from the{' '}
          {Lib.Build.storeName()}.
        </Text>
      )}
      {reason === 'phone_verification' && (
        <Text style={styles.body}>
          This account has been disabled due to too many attempts to verify the phone number.
        </Text>
      )}
      {reason === 'out_of_country' && <OutOfCountryLetter />}
      {!isOutdated && (
        <View style={styles.closing}>
          <Text style={styles.text}>Have questions or think this was a mistake?</Text>
          <Text style={styles.text}>Please contact us.</Text>
        </View>
      )}
      {isOutdated ? (
        <AwesomeButton
          text="Update App"
          containerStyle={styles.button}
          onPress={() => Lib.AppVersionHelper.sendToUpdate()}
        />
      ) : (
        <AwesomeButton
          text="Contact Support"
          containerStyle={styles.button}
          onPress={() => Lib.Zendesk.startChat('disabled')}
        />
      )}
    </ScrollView>
  );
}

function OutOfCountryLetter() {
  const lookup = Lib.Build.get('ADDRESS_LOOKUP_URL') ?? '';
  return (
    <View>
      <Text style={styles.letter}>Hello,</Text>
      <Text style={styles.letter}>
        Our sponsors only pay us for people inside the United States. They flag people using VPN's
        and out of country IP addresses. If you are located inside the US we want to work with you
        to find a solution to use our app.
      </Text>
      <Text style={styles.letter}>
        To see what is showing as your IP and the location associated with it, visit:
      </Text>
      <Text
        role="link"
        style={[styles.letter, styles.link]}
        onPress={() => Lib.LinkingHelper.open(lookup)}
      >
        {lookup}
      </Text>
      <Text style={styles.letter}>
        Many people switch between a number of IP addresses each day between their phone, home and
        work internet providers.{'  '}If any of these cause a concern from the sponsors we are not
        paid and thus cannot fund your points.
      </Text>
      <Text style={styles.letter}>
        Fraud is sadly a very big issue in the mobile app industry and we are working proactively
        with our sponsors to ensure their security providers are not overly aggressive in flagging
        people.
      </Text>
      <Text style={styles.letter}>
        This is one reason we ensure we have your proper name, address and phone number so we can
        defend your legitimate actions if it is wrongly flagged as fraud This is also why gift card
        and account validation can take a few weeks.
      </Text>
      <Text style={styles.letter}>
        We are not trying to punish you and we will happily work with you as much as possible to
        enable you to use our apps.
      </Text>
      <Text style={styles.letter}>Thank you.</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.offWhite },
  column: { flexGrow: 1, alignItems: 'center', paddingVertical: 60, paddingHorizontal: 30 },
  header: { marginTop: 10, fontSize: 24, fontWeight: 'bold', textAlign: 'center' },
  rule: {
    alignSelf: 'stretch',
    marginVertical: 20,
    borderBottomWidth: 1,
    borderBottomColor: Colors.lightGray,
  },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
  body: { marginTop: 20, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  letter: { marginTop: 20, fontSize: 16, lineHeight: 24 },
  link: { color: Colors.darkened(Colors.blue) },
  closing: { marginTop: 20 },
  button: { marginTop: 30 },
});
