import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormValidator, isGeneralDelivery } from '../lib/FormValidator';
import { Lib } from '../lib/Lib';
import type { PersonalData } from '../lib/records/memberRecords';
import { Button } from '../ui/Button';
import { SettlingView } from '../ui/SettlingView';
import { Text } from '../ui/Text';
import { AppDetails } from './AppDetails';
import { Colors } from './Colors';
import { FormScreen } from './FormScreen';
import { MissingProfile } from './MissingProfile';
import { ProfileFields } from './ProfileFields';
import { profileFields } from './profile';
import { type ProfileErrors, type TakeProfile, useProfileForm } from './useProfileForm';

interface Props {
  /** Text of the save button. */
  cta?: string;
  /** True when the form is part of another screen. */
  formOnly?: boolean;
  onSave?: TakeProfile;
  requiredFields?: readonly (keyof PersonalData)[];
}

/** The member's name, e-mail address and mailing address. */
export function UserSettings({ cta, formOnly = false, onSave, requiredFields }: Props) {
  const [showsInfo, setShowsInfo] = useState(false);
  const form = useProfileForm({
    check: (values) => errorsOf(values, requiredFields),
    withSamples: Lib.Member.isDeveloper(),
    onSave,
  });

  const fields = (
    <View>
      {form.isMissing && <MissingProfile color={Colors.textBase} onRetry={form.load} />}
      <ProfileFields
        values={form.values}
        errors={form.errors}
        onChange={form.change}
        onSubmit={form.save}
        textColor={Colors.textBase}
      />
      {form.isSaving ? (
        <Text style={styles.saving}>Saving...</Text>
      ) : form.isSaved ? (
        <SettlingView>
          <Button
            buttonType="green"
            text="Profile Saved! Return Home"
            onPress={() => Lib.Router.goHome()}
          />
        </SettlingView>
      ) : (
        <Button buttonType="blue" text={cta || 'Save'} onPress={form.save} />
      )}
    </View>
  );
  if (formOnly) return fields;

  return (
    <FormScreen>
      {fields}
      {showsInfo ? (
        <AppDetails />
      ) : (
        <Text style={styles.link} onPress={() => setShowsInfo(true)}>
          View app and device info
        </Text>
      )}
    </FormScreen>
  );
}

function errorsOf(values: PersonalData, requiredFields: Props['requiredFields'] = []) {
  const validator = new FormValidator({ requiredFields: profileFields });
  const errors: ProfileErrors = {};
  for (const field of requiredFields) if (!values[field]) errors[field] = 'required';
  if (!values.first_name) errors.first_name = 'First name required';
  if (!values.last_name) errors.last_name = 'Last name required';
  if (validator.check('email', values.email)) errors.email = 'a valid email address is required';
  if (!values.address) errors.address = 'Mailing address required';
  else if (isGeneralDelivery(values.address)) errors.address = 'General Delivery not allowed';
  if (!values.city) errors.city = 'City required';
  if (validator.check('state', values.state)) errors.state = 'State required';
  if (validator.check('zip', values.zip)) errors.zip = '5 digits (- 4 digits optional)';
  return errors;
}

const styles = StyleSheet.create({
  saving: { marginTop: 20, fontSize: 16, lineHeight: 54, textAlign: 'center' },
  link: {
    paddingVertical: 20,
    color: Colors.darkened(Colors.blue),
    fontSize: 14,
    textAlign: 'center',
  },
});
