/*
 * Runs single values through `check` and compares the message it returns, where null means valid.
 * One form with three required fields serves the whole table, and a second one covers the delivery
 * option.
 */
import { FormValidator } from './FormValidator';

const form = new FormValidator({ requiredFields: ['first_name', 'email', 'zip'] });

// The first broken rule gives the message. The curly ’ is in the email pattern's list, so that
// address gets as far as the emoji rule, while the straight ' already fails the pattern. Being
// optional excuses only an empty value: `last_name` may be null, but `state` "wa" is still
// refused.
test.each([
  ['first_name', '', 'First name required'],
  ['first_name', 'A', 'Not enough characters'],
  ['first_name', 'Al', null],
  ['first_name', 'Al 😀', 'Emojis not allowed'],
  ['first_name', 'Mike Gamer', 'Invalid entry'],
  ['last_name', null, null],
  ['last_name', 'Play', 'Invalid entry'],
  ['last_name', 'Playford', null],
  ['last_name', 'Bloggs Rewards', 'Invalid entry'],
  ['email', undefined, 'A valid email address is required'],
  ['email', 'anna.o@mail.example.com', null],
  ['email', 'anna@localhost', null],
  ['email', 'anna@example..com', 'Invalid email format'],
  ['email', "o'hara@example.com", 'Invalid email format'],
  ['email', 'o’hara@example.com', 'Emojis not allowed'],
  ['email', '123@stridefield.example', 'A valid email address is required'],
  ['address', '1 Main Street', null],
  ['address', 'GENERAL. DELIVERY', 'General Delivery not allowed'],
  ['city', 'Boston ☀', 'Emojis not allowed'],
  ['state', 'wa', 'State required'],
  ['state', 'WA', null],
  ['zip', '', 'At least 4 digits'],
  ['zip', '1234', 'At least 4 digits'],
  ['zip', '123456', 'At least 4 digits'],
  ['zip', '12345', null],
  ['zip', '12345-6789', null],
  ['zip', '12345 6789', null],
  ['birth_year', 1990, null],
  ['birth_year', '99', 'Birth year required'],
  ['phone', 'anything', null],
])('%s %j: %s', (field, value, message) => {
  expect(form.check(field, value)).toBe(message);
});

// In the table "99" fails the four-digit rule, which `delivery` switches off.
test('any birth year is valid for a delivery', () => {
  expect(new FormValidator({ delivery: true }).check('birth_year', '99')).toBeNull();
});
