import { StyleSheet, View } from 'react-native';
import { FormValidator } from '../lib/FormValidator';
import { Lib } from '../lib/Lib';
import type { PersonalData } from '../lib/records/memberRecords';
import { replayClass } from '../platform/sessionReplay';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { LoadingDots } from '../ui/LoadingDots';
import { SettlingView } from '../ui/SettlingView';
import { Text } from '../ui/Text';
import { MissingProfile } from './MissingProfile';
import { PhoneNumber } from './PhoneNumber';
import { ProfileFields } from './ProfileFields';
import { profileFields } from './profile';
import { Theme } from './Theme';
import { type TakeProfile, useProfileForm } from './useProfileForm';

interface Props {
  /** Text of the save button. */
  cta?: string;
  /** True when the form is shown in a tile. */
  tile?: boolean;
  onSave?: TakeProfile;
  requiredFields?: readonly string[];
  /** True when the form asks where to send a prize. Then another step follows. */
  delivery?: boolean;
}

const names = ['first_name', 'last_name'] as const;

/** The form for the member's personal data in tiles and orders. */
export function UserSettings2({
  cta,
  tile = false,
  onSave,
  requiredFields = [],
  delivery = false,
}: Props) {
  const check = (values: PersonalData) =>
    errorsOf(values, requiredFields.length ? requiredFields : names, delivery);
  const form = useProfileForm({ check, onSave });
  const { confirmed_phone_number } = form.values;
  const isDone = form.isSaved && !delivery;
  const color = Theme.text();
  // After the first prize the name can't be changed any more, unless the stored one is invalid.
  const errors = form.stored && errorsOf(form.stored, names, delivery);
  const locked = { editable: false, textColor: Theme.text('sub') };
  const lock = (name: (typeof names)[number]) =>
    Lib.CheckPoints.has_redeemed() && !errors?.[name] ? locked : undefined;
  const hidesCaret = Lib.Device.info.brand.toLowerCase().includes('xiaomi');

  const press = () => {
    if (!isDone) return form.save();
    form.editAgain();
    Lib.Router.goHome();
  };

  return (
    <View style={[styles.form, tile && styles.tile]}>
      {form.isMissing && <MissingProfile color={color} onRetry={form.load} />}
      <ProfileFields
        capitals
        values={form.values}
        errors={form.errors}
        onChange={form.change}
        onSubmit={form.save}
        special={{
          first_name: lock('first_name'),
          last_name: lock('last_name'),
          email: { caretHidden: hidesCaret },
        }}
      />
      {confirmed_phone_number && !delivery && (
        <Text style={[styles.phone, { color }]}>
          <Text style={[styles.bold, { color }]}>My Phone Number:</Text>{' '}
          <Text style={{ color }} {...replayClass('fs-mask')}>
            {PhoneNumber.format(confirmed_phone_number)}
          </Text>
        </Text>
      )}
      {form.isSaving ? (
        <LoadingDots prepend="Saving" style={[styles.saving, { color }]} />
      ) : (
        // After saving, the button leads home. A quick second press must not do that.
        <SettlingView key={String(isDone)}>
          <AwesomeButton
            text={isDone ? 'Profile Saved! Return Home' : cta || 'Save'}
            onPress={press}
          />
        </SettlingView>
      )}
      {Lib.Member.isDeveloper() && (
        <Text style={[styles.developer, { color }]} onPress={form.fillWithSamples}>
          [DEV]: Populate Form
        </Text>
      )}
    </View>
  );
}

const errorsOf = (values: PersonalData, requiredFields: readonly string[], delivery: boolean) =>
  new FormValidator({ requiredFields, delivery }).checkAll(profileFields, values);

const styles = StyleSheet.create({
  // The form is as wide as its button.
  form: { width: '100%', maxWidth: Dimensions.SCREEN_WIDTH - 60, alignSelf: 'center' },
  tile: { width: Dimensions.SCREEN_WIDTH - 60 },
  phone: { marginVertical: 10, fontSize: 14 },
  bold: { fontWeight: 'bold' },
  saving: { marginVertical: 10, fontSize: 16, lineHeight: 60, textAlign: 'center' },
  developer: { padding: 10, textAlign: 'center' },
});
