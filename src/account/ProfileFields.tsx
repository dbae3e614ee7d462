import { type ComponentProps, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PersonalData } from '../lib/records/memberRecords';
import { SelectField } from '../ui/SelectField';
import { TextField } from '../ui/TextField';
import { Colors } from './Colors';
import { type ProfileField, profileFields, usStates } from './profile';
import type { ProfileErrors } from './useProfileForm';

type TextFieldProps = ComponentProps<typeof TextField>;

interface Props {
  values: PersonalData;
  errors: ProfileErrors;
  onChange: (field: ProfileField, text: string) => void;
  /** Called when the return key is pressed in the last field. */
  onSubmit: () => void;
  capitals?: boolean;
  /** For forms on a white page. By default, the theme decides. */
  textColor?: string;
  /** Extra props for single fields. */
  special?: Partial<Record<ProfileField, Partial<TextFieldProps>>>;
}

/** The fields for name, e-mail address and mailing address. The return key leads from one to the next. */
export function ProfileFields({
  values,
  errors,
  onChange,
  onSubmit,
  capitals = false,
  textColor,
  special,
}: Props) {
  const inputs = useRef<Partial<Record<ProfileField, { focus(): void } | null>>>({});
  useEffect(() => {
    // The first field with an error may be out of sight, above the button that was pressed.
    const firstWithError = profileFields.find((name) => errors[name]);
    if (firstWithError) inputs.current[firstWithError]?.focus();
  }, [errors]);

  const errorColor = textColor && Colors.red;
  const labelled = (label: string) => (capitals ? label.toUpperCase() : label);

  const field = (
    name: ProfileField,
    label: string,
    next: ProfileField | null,
    input: Partial<TextFieldProps>,
  ) => (
    <TextField
      ref={(element) => {
        inputs.current[name] = element;
      }}
      label={labelled(label)}
      value={values[name] ?? ''}
      error={errors[name]}
      textColor={textColor}
      errorColor={errorColor}
      onChangeText={(text) => onChange(name, text)}
      returnKeyType={next ? 'next' : 'done'}
      submitBehavior={next ? 'submit' : 'blurAndSubmit'}
      onSubmitEditing={() => (next ? inputs.current[next]?.focus() : onSubmit())}
      autoCorrect={false}
      {...input}
      {...special?.[name]}
    />
  );

  return (
    <View>
      <View style={styles.row}>
        {field('first_name', 'First Name', 'last_name', {
          autoComplete: 'given-name',
          autoCapitalize: 'words',
          containerStyle: styles.half,
        })}
        {field('last_name', 'Last Name', 'email', {
          autoComplete: 'family-name',
          autoCapitalize: 'words',
          containerStyle: styles.half,
        })}
      </View>
      {field('email', 'Email Address', 'address', {
        autoComplete: 'email',
        autoCapitalize: 'none',
        keyboardType: 'email-address',
      })}
      {field('address', 'Mailing Address', 'city', {
        autoComplete: 'street-address',
        autoCapitalize: 'words',
      })}
      {field('city', 'City', 'state', {
        autoComplete: 'postal-address-locality',
        textContentType: 'addressCity',
        autoCapitalize: 'words',
      })}
      <SelectField
        ref={(element) => {
          inputs.current.state = element;
        }}
        label={labelled('State')}
        options={usStates}
        value={values.state}
        error={errors.state}
        textColor={textColor}
        errorColor={errorColor}
        onSelect={(code) => {
          onChange('state', code);
          // The next field moves up when the list closes. If it had the focus before, it would scroll out of sight.
          requestAnimationFrame(() => inputs.current.zip?.focus());
        }}
      />
      {field('zip', 'Zip', null, { autoComplete: 'postal-code', keyboardType: 'numeric' })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
});
