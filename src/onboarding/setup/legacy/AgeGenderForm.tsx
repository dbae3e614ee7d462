import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { DisableBack } from '../../../account/DisableBack';
import { FormScreen } from '../../../account/FormScreen';
import { Lib } from '../../../lib/Lib';
import { withTimeout } from '../../../lib/time/withTimeout';
import { YearHelper } from '../../../lib/time/YearHelper';
import { Button } from '../../../ui/Button';
import { SelectField } from '../../../ui/SelectField';
import { Text } from '../../../ui/Text';
import { isSaved } from '../useAnswer';
import { type QuestionProps, useQuestion } from './useQuestion';

const genders = ['Male', 'Female'];
const timeout = 10_000;

/** Asks for the member's gender and year of birth. The member can continue even if the server refuses the answers. */
export function AgeGenderForm(props: QuestionProps) {
  const { Member } = Lib;
  const { back, leave } = useQuestion(props);
  const [gender, setGender] = useState('');
  const [year, setYear] = useState('');
  const [missing, setMissing] = useState<'gender' | 'year'>();
  const [isSaving, setSaving] = useState(false);
  const [canContinue, setCanContinue] = useState(false);

  const answers = { birth_year: year, birthday: `${year}-01-01`, gender };
  const save = async () => {
    const missingField = !gender ? 'gender' : !year ? 'year' : undefined;
    setMissing(missingField);
    if (missingField) return;
    setSaving(true);
    const body = await withTimeout(Member.update(answers), timeout);
    setSaving(false);
    const hasSaved = isSaved(answers, body);
    if (!hasSaved) Member.handleRefusal(body);
    // Without a response, the member can only try again.
    setCanContinue(hasSaved || Boolean(body));
  };
  const next = () => {
    // Even refused answers are kept for now, or the same question would appear again.
    Object.assign(Member.current, answers);
    leave();
  };

  return (
    <DisableBack ref={back}>
      <FormScreen>
        <Text role="heading" style={styles.question}>
          Are you male or female?
        </Text>
        <View role="radiogroup" aria-label="Gender" style={styles.choices}>
          {genders.map((choice) => (
            <Pressable
              key={choice}
              role="radio"
              aria-checked={choice === gender}
              aria-label={choice}
              style={styles.choice}
              onPress={() => {
                setGender(choice);
                if (missing === 'gender') setMissing(undefined);
              }}
            >
              <View style={styles.ring}>{choice === gender && <View style={styles.dot} />}</View>
              <Text style={styles.label}>{choice}</Text>
            </Pressable>
          ))}
        </View>
        <Text style={styles.note}>(This helps us improve app selection for you)</Text>
        {missing === 'gender' && (
          <Text role="alert" style={styles.error}>
            Gender required
          </Text>
        )}
        {gender !== '' && (
          <>
            <Text role="heading" style={styles.question}>
              What is your year of birth?
            </Text>
            <SelectField
              label="Birth Year"
              options={YearHelper.getYearRange(new Date().getFullYear())}
              value={year}
              error={missing === 'year' ? 'Birth year required' : undefined}
              textColor={Colors.textBase}
              errorColor={Colors.red}
              onSelect={(choice) => {
                if (!choice) return;
                setYear(choice);
                setMissing(undefined);
              }}
            />
            <Text style={styles.note}>(This also helps us improve app selection for you)</Text>
          </>
        )}
        <Button
          text={canContinue ? 'Continue' : 'Save'}
          buttonType={canContinue ? 'green' : 'blue'}
          disabled={isSaving}
          style={styles.button}
          onPress={canContinue ? next : save}
        />
      </FormScreen>
    </DisableBack>
  );
}

const styles = StyleSheet.create({
  question: { marginTop: 20, fontSize: 20, fontWeight: 'bold', textAlign: 'center' },
  choices: { flexDirection: 'row', justifyContent: 'center', gap: 30, marginVertical: 10 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  ring: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: Colors.blue,
    borderRadius: 11,
  },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: Colors.blue },
  label: { fontSize: 18 },
  note: { color: Colors.gray6, fontSize: 12, textAlign: 'center' },
  error: { marginTop: 10, color: Colors.red, fontWeight: 'bold', textAlign: 'center' },
  button: { marginTop: 30 },
});
