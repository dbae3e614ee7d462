import type { Routes, RoutesToCome } from '../../lib/routes';

export const routes = {
  technical_difficulties: {
    load: () => require('./TechnicalDifficulties').TechnicalDifficulties,
  },
  gender_picker: { load: () => require('./GenderPicker').GenderPicker },
  age_picker: { load: () => require('./AgePicker').AgePicker },
  age_picker_v2: { load: () => require('./AgePickerV2').AgePickerV2 },
  step_completion: {
    load: () => require('./StepCompletion').StepCompletion,
    transition: 'scale',
  },
} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  onboarding: {},
  introduction: {},
  chooseReward: {},
  age_gender_form: {},
  team_picker: { transition: 'vertical' },
  gift_card_picker: {},
  push_permissions_setup: {},
  inmarket_setup: {},
  existing_account_flow: {},
  dg_onboarding_fork: {},
  onboarding_completion: { transition: 'none' },
  onboarding_skip_prize: {},
  onboarding_gift_card_selection: {},
  recruit_setup: {},
} as const satisfies RoutesToCome;
