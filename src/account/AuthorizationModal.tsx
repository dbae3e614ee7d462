import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Lib } from '../lib/Lib';
import { textOf } from '../lib/records/textOf';
import { useIsMounted } from '../lib/rendering/useIsMounted';
import { isAccepted, noResponseText, outcomeOf } from '../lib/server/response';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { ModalCard } from '../ui/ModalCard';
import { Text } from '../ui/Text';
import { CodeField } from './CodeField';
import { Colors } from './Colors';
import { ConfirmPhoneNumber2 } from './ConfirmPhoneNumber2';
import { PhoneNumber } from './PhoneNumber';

interface Props {
  /** Called after the card has closed, whether the member has entered a code or not. */
  onClose?: () => void;
  /** "recruitment" when the member wants to invite friends. */
  type?: 'default' | 'recruitment';
  testID?: string;
}

/**
 * Asks the member for a code from a text message before personal data is shown:
 * `Modals.component(<AuthorizationModal onClose={…} />)`.
 */
export function AuthorizationModal({
  onClose,
  type = 'default',
  testID = 'AuthorizationModal',
}: Props) {
  // The status can change to "verified" while the card is open, which must not switch the form.
  const [isVerified] = useState(() => Lib.Member.current.phone_verification_status === 'verified');
  const isRecruitment = type === 'recruitment';
  const isMounted = useIsMounted();

  useEffect(() => {
    Lib.Event.track(
      isRecruitment ? 'app_invite_verification_required' : 'authentication_modal_viewed',
    );
  }, [isRecruitment]);

  const close = () => {
    // The response may arrive after the card has closed, when another one is open.
    if (!isMounted.current) return;
    Lib.Modals.close();
    onClose?.();
  };
  const closeIf = (succeeded: boolean) => {
    if (succeeded) close();
  };

  return (
    <ModalCard
      closeTestID="Close AuthorizationModal Button"
      testID={testID}
      onClose={onClose}
      style={styles.card}
    >
      {/* On a small phone, the keyboard leaves less space than the form needs. */}
      <ScrollView style={styles.content} keyboardShouldPersistTaps="handled" bounces={false}>
        {isVerified ? (
          <ReverificationForm isRecruitment={isRecruitment} onSuccess={close} />
        ) : (
          <ConfirmPhoneNumber2
            isInModal
            onConfirm={closeIf}
            onConfirmMerge={closeIf}
            textColor={Colors.textBlue}
          />
        )}
      </ScrollView>
    </ModalCard>
  );
}

interface FormProps {
  isRecruitment: boolean;
  onSuccess: () => void;
}

function ReverificationForm({ isRecruitment, onSuccess }: FormProps) {
  const [isSending, setIsSending] = useState(false);
  const [isSent, setIsSent] = useState(false);
  const [code, setCode] = useState('');
  const [formError, setFormError] = useState('');
  const [refusal, setRefusal] = useState('');
  const [isChecking, setIsChecking] = useState(false);

  const send = async () => {
    setRefusal('');
    setIsSending(true);
    const response = await PhoneNumber.send_verification_code();
    setIsSending(false);
    if (isAccepted(response)) setIsSent(true);
    else setRefusal(outcomeOf(response).reason || noResponseText);
    if (isRecruitment) Lib.Event.track('app_invite_confirmation_code_requested');
  };
  const startAgain = () => {
    setCode('');
    setFormError('');
    setRefusal('');
    setIsSent(false);
  };
  const submit = async () => {
    // Each code works only once. A second request with it would be refused and close the data again.
    if (isChecking) return;
    const isLongEnough = code.length >= 6;
    setFormError(isLongEnough ? '' : 'Security code must be at least 6 digits');
    if (!isLongEnough) return;
    setIsChecking(true);
    const result = await PhoneNumber.reverify(code);
    setIsChecking(false);
    if (!result || result.errors?.length) {
      setRefusal(textOf(result?.errors?.[0]) || noResponseText);
      return;
    }
    if (isRecruitment) Lib.Event.track('app_invite_account_confirmed');
    onSuccess();
  };

  return (
    <>
      <Text role="heading" style={styles.title}>
        Coming right up!
      </Text>
      <Text
        role={refusal ? 'alert' : undefined}
        style={[styles.subtitle, refusal !== '' && styles.refusal]}
      >
        {refusal ||
          (isSent
            ? "We've texted a code to your phone number. Please enter it below."
            : 'For your security, we will need to reverify your phone number.')}
      </Text>
      {isSent ? (
        <>
          <CodeField
            label="Security Code"
            testID="Security Code"
            value={code}
            onChangeText={setCode}
            error={formError}
            errorColor={Colors.red}
            onSubmitEditing={submit}
            textColor={Colors.textBlue}
            style={styles.centred}
          />
          <AwesomeButton
            text="Confirm Code"
            testID="AuthorizationModal Button"
            loading={isChecking}
            onPress={submit}
          />
        </>
      ) : (
        <AwesomeButton
          text="Send Code"
          testID="AuthorizationModal Send Button"
          loading={isSending}
          onPress={send}
        />
      )}
      <Text style={styles.link} onPress={isSent ? startAgain : () => setIsSent(true)}>
        {isSent ? "I didn't get a code." : 'I have a code.'}
      </Text>
      <Text style={styles.link} onPress={() => Lib.Zendesk.startChat('authorization_modal')}>
        Having problems? Contact support.
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    width: Dimensions.SCREEN_WIDTH - 30,
    paddingTop: 20,
    paddingBottom: 15,
    paddingHorizontal: 15,
  },
  content: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  title: {
    marginTop: 15,
    color: Colors.textBlue,
    fontSize: 24,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  subtitle: {
    marginVertical: 10,
    color: Colors.gray6,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
  },
  refusal: { color: Colors.red },
  centred: { textAlign: 'center' },
  link: {
    padding: 12,
    color: Colors.gray6,
    textAlign: 'center',
    textDecorationLine: 'underline',
  },
});
