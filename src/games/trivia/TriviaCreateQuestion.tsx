import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { useIsMounted } from '../../lib/rendering/useIsMounted';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { LoadingDots } from '../../ui/LoadingDots';
import { SelectField } from '../../ui/SelectField';
import { Text } from '../../ui/Text';
import { TextField } from '../../ui/TextField';
import type { QuestionDraft } from './records';
import { TriviaPage } from './TriviaPage';

const labels = {
  body: 'Question',
  correct_answer: 'Correct Answer',
  option_1: 'Option 1',
  option_2: 'Option 2',
  option_3: 'Option 3',
};
const names = Object.keys(labels) as (keyof typeof labels)[];

const blank: QuestionDraft = {
  body: '',
  correct_answer: '',
  option_1: '',
  option_2: '',
  option_3: '',
};

/** The form in which a member writes a question. */
export function TriviaCreateQuestion() {
  const [question, setQuestion] = useState(blank);
  const [step, setStep] = useState<'writing' | 'sending' | 'sent'>('writing');
  const isMounted = useIsMounted();
  const update = (fields: Partial<QuestionDraft>) =>
    setQuestion((known) => ({ ...known, ...fields }));

  const submit = async () => {
    if (names.some((name) => !question[name])) {
      Lib.Modals.text('All fields are required');
      return;
    }
    setStep('sending');
    const { isSent, errors } = await Lib.Trivia.createQuestion(question);
    setStep(isSent ? 'sent' : 'writing');
    if (!isSent && isMounted.current) Lib.Modals.text(explain(errors));
  };
  const reset = () => {
    setQuestion(blank);
    setStep('writing');
  };

  return (
    <TriviaPage style={styles.page}>
      <View style={[styles.band, { backgroundColor: Lib.Program.colors(1) }]}>
        <Text role="heading" style={styles.title}>
          SUBMIT <Text style={[styles.title, styles.bold]}>QUESTION</Text>
        </Text>
      </View>
      <View style={styles.body}>
        {step === 'sent' ? (
          <Thanks onAgain={reset} />
        ) : (
          <>
            <Fields question={question} onChange={update} />
            {step === 'sending' ? (
              <LoadingDots prepend="Sending" style={styles.sending} />
            ) : (
              <AwesomeButton text="Create" onPress={submit} />
            )}
          </>
        )}
      </View>
    </TriviaPage>
  );
}

interface FieldsProps {
  question: QuestionDraft;
  onChange: (fields: Partial<QuestionDraft>) => void;
}

function Fields({ question, onChange }: FieldsProps) {
  const inputs = useRef<(TextInput | null)[]>([]);
  const fieldColors = { textColor: Colors.offWhite, errorColor: Colors.paleRed };
  const current = Lib.Program.current.slug ?? '';
  const programs = new Set([current, ...Object.keys(Lib.Targeting.data?.members ?? {})]);

  return (
    <View>
      <SelectField
        label="Program"
        options={[...programs].map((slug) => ({ label: titleCase(slug), value: slug }))}
        value={question.program_slug ?? current}
        onSelect={(program_slug) => onChange({ program_slug })}
        {...fieldColors}
      />
      {names.map((name, index) => {
        const isLast = index === names.length - 1;
        return (
          <TextField
            key={name}
            ref={(input) => {
              inputs.current[index] = input;
            }}
            label={labels[name]}
            value={question[name]}
            onChangeText={(text) => onChange({ [name]: text })}
            returnKeyType={isLast ? 'done' : 'next'}
            submitBehavior={isLast ? 'blurAndSubmit' : 'submit'}
            onSubmitEditing={() => inputs.current[index + 1]?.focus()}
            {...fieldColors}
          />
        );
      })}
    </View>
  );
}

const Thanks = ({ onAgain }: { onAgain: () => void }) => (
  <>
    <Text style={styles.thanks}>
      Thanks for submitting a question! We will review it, and maybe you will see it in rotation
      soon.
    </Text>
    <AwesomeButton text="Create Another Question" onPress={onAgain} />
    <AwesomeButton
      theme="secondary"
      text="Back to Trivia Tryouts"
      onPress={() => Lib.Router.goto('trivia/tryouts/home')}
    />
  </>
);

const explain = (errors: readonly string[]) =>
  errors.length
    ? `Please fix the following:\n${errors.map((error) => `${error}.\n`).join('')}`
    : 'We could not send your question. Please try again.';

/** "harbor-city-hockey" as "Harbor City Hockey". */
const titleCase = (slug: string) =>
  slug
    .toLowerCase()
    .split('-')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  band: { alignSelf: 'stretch', alignItems: 'center', padding: 20 },
  title: { color: Colors.offWhite, fontSize: 26 },
  bold: { fontWeight: 'bold' },
  body: { alignSelf: 'stretch', padding: 20 },
  sending: { padding: 30, color: Colors.offWhite, fontSize: 16, textAlign: 'center' },
  thanks: {
    marginVertical: 30,
    color: Colors.offWhite,
    fontSize: 18,
    lineHeight: 26,
    textAlign: 'center',
  },
});
