import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { MissingProfile } from '../../account/MissingProfile';
import { Theme } from '../../account/Theme';
import { useProfileForm } from '../../account/useProfileForm';
import { FormValidator } from '../../lib/FormValidator';
import { Lib } from '../../lib/Lib';
import type { PersonalData } from '../../lib/records/memberRecords';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { TextField } from '../../ui/TextField';

const names = ['first_name', 'last_name'];

interface Props {
  buttonText?: string;
  /** Gets the personal data with the new names. Returns whether it was saved. */
  onSave: (person: PersonalData) => Promise<boolean>;
  /** The names are needed for a delivery. */
  delivery?: boolean;
}

/** Asks for the member's first and last name. */
export function NameForm({ buttonText = 'Save', onSave, delivery = false }: Props) {
  const lastNameField = useRef<TextInput>(null);
  const form = useProfileForm({
    check: (values) =>
      new FormValidator({ requiredFields: names, delivery }).checkAll(names, values),
    withSamples: Lib.Member.isDeveloper(),
    onSave,
  });
  const { first_name, last_name } = form.values;
  // While the data loads, the fields are invisible, so that nothing moves when it arrives.
  const isReady = first_name != null || form.isMissing;

  return (
    <View style={!isReady && styles.hidden}>
      {form.isMissing && <MissingProfile color={Theme.text()} onRetry={form.load} />}
      <View style={styles.row}>
        <TextField
          label="FIRST NAME"
          value={first_name ?? ''}
          error={form.errors.first_name}
          onChangeText={(text) => form.change('first_name', text)}
          autoComplete="given-name"
          autoCapitalize="words"
          autoCorrect={false}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => lastNameField.current?.focus()}
          containerStyle={styles.half}
        />
        <TextField
          ref={lastNameField}
          label="LAST NAME"
          value={last_name ?? ''}
          error={form.errors.last_name}
          onChangeText={(text) => form.change('last_name', text)}
          autoComplete="family-name"
          autoCapitalize="words"
          autoCorrect={false}
          returnKeyType="done"
          onSubmitEditing={form.save}
          containerStyle={styles.half}
        />
      </View>
      {first_name && last_name && (
        <AwesomeButton
          text={buttonText}
          loading={form.isSaving}
          disabled={form.isSaving}
          onPress={form.save}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
});
