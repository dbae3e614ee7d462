import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { ConfirmPhoneNumber2 } from '../../account/ConfirmPhoneNumber2';
import { withoutPlaceholders } from '../../account/profile';
import { Theme } from '../../account/Theme';
import type { PhoneForm } from '../../account/usePhoneVerification';
import { TestMode } from '../../lib/edition/TestMode';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { PersonalData } from '../../lib/records/memberRecords';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { wait } from '../../lib/time/wait';
import { Background } from '../../ui/Background';
import { Loader } from '../../ui/Loader';
import { SettlingView } from '../../ui/SettlingView';
import { Text } from '../../ui/Text';
import { useKeyboardHeight } from '../../ui/useKeyboardHeight';
import { addresseeOf, costOf } from '../draftOf';
import type { RedemptionDraft } from '../records';
import { LoadingOrder } from './LoadingOrder';
import { NameForm } from './NameForm';
import { isGiftCard } from './orders';
import { RedemptionHeaderV4 } from './RedemptionHeaderV4';
import { RedemptionReview2 } from './RedemptionReview2';
import { RedemptionTerms2 } from './RedemptionTerms2';
import { useBlockBack } from './useBlockBack';
import { usePolledData } from './usePolledData';
import { usePriceOfToday } from './usePriceOfToday';

interface Start {
  order: RedemptionDraft;
  needsTerms: boolean;
}

/** The steps of an order: phone number, name, terms of use and review. Steps that are done are left out. */
export function RedemptionFlowV4() {
  const { data: start, ...loading } = usePolledData(prepare);
  const order = useRef<RedemptionDraft>(undefined);
  order.current = start?.order;
  useEffect(
    () => () => {
      // Another screen may have started the next order already. That one must be kept.
      const { giveUp, processing } = Lib.Redemption;
      if (!order.current || order.current === processing) giveUp();
    },
    [],
  );
  return start ? <Steps {...start} /> : <LoadingOrder {...loading} />;
}

async function prepare(): Promise<Start | undefined> {
  const [order, needsTerms] = await Promise.all([
    Lib.Redemption.open(),
    Lib.TermsOfUse.needed(),
    // The steps appear after the transition to this screen.
    wait(500),
  ]);
  return order && needsTerms !== undefined ? { order, needsTerms } : undefined;
}

type Step = 1 | 2 | 3 | 4;

function Steps({ order, ...start }: Start) {
  const [needsName, setNeedsName] = useState(() => lacksName(order));
  const [needsTerms, setNeedsTerms] = useState(start.needsTerms);
  const [phoneForm, setPhoneForm] = useState<PhoneForm>('number');
  const [isSending, setSending] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  const phoneStatus = usePhoneStatus();
  usePriceOfToday(order, isSending);
  useBlockBack(isSending);
  const isTyping = useKeyboardHeight() > 0;

  const step: Step = !phoneStatus.isVerified ? 1 : needsName ? 2 : needsTerms ? 3 : 4;
  useEffect(() => {
    handles.toolbarDots?.set(Lib.Member.isOnboarding() ? [1, 2, 3, 4] : null, step);
    Lib.Developer.toastMessage(`PHONE STATUS: ${Lib.Member.current.phone_verification_status}`);
  }, [step]);

  /** Adds the phone number, and the address if the server kept it closed until the member entered a code. */
  const addPersonalData = async () => {
    const person = await Lib.Member.fetchPII();
    if (person) Object.assign(order, addresseeOf(person), addresseeOf(order));
    if (!lacksName(order)) setNeedsName(false);
  };
  useTrigger('PhoneNumber.reverified', addPersonalData);
  const confirmPhone = async (succeeded: boolean) => {
    if (succeeded) {
      // The order may still have an older number.
      order.phone_number = undefined;
      await addPersonalData();
    }
    phoneStatus.update();
  };

  const saveName = async ({ first_name, last_name }: PersonalData) => {
    const body = await Lib.Member.update({ first_name, last_name });
    if (body?.status !== 'success') {
      Lib.Member.handleRefusal(body);
      return false;
    }
    Object.assign(order, { first_name, last_name });
    setNeedsName(false);
    return true;
  };

  const send = async () => {
    setSending(true);
    await Lib.Redemption.save(order);
    setSending(false);
    await Lib.Member.load();
    Lib.DozovErirManager.deleteCache();
  };

  /** The order belongs to the former account, so it is left behind. */
  const leave = async () => {
    setLeaving(true);
    await Lib.Member.load();
    Lib.Router.goHome();
  };

  if (isLeaving) return <Loader />;
  const { title, subtitle } = titleOf(step, phoneForm, order);
  const titleColor = Theme.isDefault() ? Colors.getGold() : Theme.text();
  return (
    <View style={styles.page}>
      <Background solid />
      <RedemptionHeaderV4 prize={{ ...order.data, points: costOf(order) }} isFixed={isSending} />
      <ScrollView
        key={step}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
        contentContainerStyle={styles.content}
      >
        <SettlingView>
          <View style={styles.heading}>
            <Text role="heading" style={[styles.title, { color: titleColor }]}>
              {title}
            </Text>
            {subtitle && <Text style={[styles.subtitle, { color: Theme.text() }]}>{subtitle}</Text>}
          </View>
          {step === 1 && (
            <ConfirmPhoneNumber2
              formOnly
              textColor={Theme.text()}
              onFormChange={setPhoneForm}
              onConfirm={confirmPhone}
              onConfirmMerge={(succeeded) => succeeded && leave()}
            />
          )}
          {step === 2 && <NameForm buttonText="Save & Continue" delivery onSave={saveName} />}
          {step === 3 && <RedemptionTerms2 onComplete={() => setNeedsTerms(false)} />}
          {step === 4 && <RedemptionReview2 order={order} isSending={isSending} onSend={send} />}
        </SettlingView>
      </ScrollView>
      {step <= 2 && !isTyping && <Footer />}
    </View>
  );
}

/** In test mode, any status counts as verified. */
function usePhoneStatus() {
  const current = () => Lib.Member.current.phone_verification_status;
  const [status, setStatus] = useState(current);
  return {
    isVerified: TestMode.testing ? Boolean(status) : current() === 'verified',
    update: () => setStatus(current()),
  };
}

/** Members who have ordered before are not asked for their name again. */
function lacksName({ first_name, last_name }: RedemptionDraft) {
  const hasName = withoutPlaceholders({ first_name }).first_name && last_name;
  return !hasName && !Lib.CheckPoints.has_redeemed();
}

function titleOf(
  step: Step,
  phoneForm: PhoneForm,
  order: RedemptionDraft,
): { title: string; subtitle?: string } {
  if (step === 4) return { title: 'The Final Review' };
  if (step === 3) return { title: 'Terms & Conditions' };
  if (step === 2) {
    const prize = isGiftCard(order) ? 'gift card claim code' : 'reward';
    return {
      title: 'Tell us a bit about yourself!',
      subtitle: `We need a couple pieces of information to get your ${prize} to you.`,
    };
  }
  if (phoneForm === 'merge') return { title: 'Confirm Last Name' };
  if (phoneForm === 'status') return { title: 'Confirm Phone Number' };
  if (phoneForm === 'code') {
    return {
      title: 'We just sent you a text!',
      subtitle: 'Enter the code in the text you receive.',
    };
  }
  return {
    title: 'Confirm Phone Number',
    subtitle:
      'All accounts require a phone number for security. We will not share your number with anyone else.',
  };
}

function Footer() {
  const color = Theme.isDefault() ? Colors.gray4 : Theme.text('sub');
  const link = (text: string, page: 'terms' | 'privacy') => (
    <Text
      style={[styles.link, { color }]}
      onPress={() => {
        Lib.Event.track(`${page}_opened`);
        Lib.Router.push(page);
      }}
    >
      {text}
    </Text>
  );
  return (
    <View style={styles.footer}>
      {link('Terms Of Use', 'terms')}
      <Text style={[styles.link, { color }]}>•</Text>
      {link('Privacy Policy', 'privacy')}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 30, paddingVertical: 25 },
  heading: { marginBottom: 20 },
  title: { fontSize: 24, fontWeight: 'bold', lineHeight: 30, textAlign: 'center' },
  subtitle: { marginTop: 8, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingVertical: 10,
  },
  link: { paddingVertical: 10, fontSize: 18, fontWeight: 'bold' },
});
