import type { ComponentProps } from 'react';
import { TextField } from '../ui/TextField';

/** Takes the code of a text message, which the phone offers to fill in. */
export const CodeField = (props: ComponentProps<typeof TextField>) => (
  <TextField
    keyboardType="numeric"
    autoComplete="one-time-code"
    returnKeyType="done"
    placeholder="000000"
    {...props}
  />
);
