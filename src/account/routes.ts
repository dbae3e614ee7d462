import { type Routes, toCome } from '../lib/routes';

export const routes = {
  signup: toCome,
  memberDisabled: toCome,
  program_disabled: toCome,
  reset_password: toCome,
  userSettings: toCome,
} satisfies Routes;
