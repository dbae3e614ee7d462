import type { Routes } from '../lib/routes';

export const routes = {
  signup: { load: () => require('./Signup').Signup },
  memberDisabled: { load: () => require('./MemberDisabled').MemberDisabled },
  program_disabled: { load: () => require('./ProgramDisabled').ProgramDisabled },
  reset_password: { load: () => require('./ResetPasswordForm').ResetPasswordForm },
  userSettings: { load: () => require('./UserSettings').UserSettings },
} as const satisfies Routes;
