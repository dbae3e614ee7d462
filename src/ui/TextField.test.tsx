import { fireEvent, render, screen } from '@testing-library/react-native';
import { TextField } from './TextField';

test.each([
  ['phone-pad', '0123456789'],
  // Other digits in a password or a name are meant.
  ['default', '٠١٢۳۴۵６７８９'],
] as const)(
  'digits of other keyboards, typed on the keyboard "%s", become %s',
  (keyboard, text) => {
    const onChangeText = jest.fn();
    render(<TextField label="Field" keyboardType={keyboard} onChangeText={onChangeText} />);
    fireEvent.changeText(screen.getByLabelText('Field'), '٠١٢۳۴۵６７８９');
    expect(onChangeText).toHaveBeenCalledWith(text);
  },
);
