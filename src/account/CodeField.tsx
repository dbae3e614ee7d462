import type { ComponentProps } from 'react';
import { TextField } from '../ui/TextField';

/** The field for a code from a text message. The phone offers to fill it in. */
export const CodeField = (props: ComponentProps<typeof TextField>) => (
  <TextField
    keyboardType="numeric"
    autoComplete="one-time-code"
    returnKeyType="done"
    placeholder="000000"
    {...props}
  />
);
