import { type Routes, toCome } from '../../lib/routes';

export const routes = {
  onboarding: toCome,
  introduction: toCome,
  chooseReward: toCome,
  age_gender_form: toCome,
  team_picker: { transition: 'vertical' },
  gender_picker: toCome,
  age_picker: toCome,
  age_picker_v2: toCome,
  gift_card_picker: toCome,
  push_permissions_setup: toCome,
  inmarket_setup: toCome,
  existing_account_flow: toCome,
  dg_onboarding_fork: toCome,
  technical_difficulties: {
    load: () => require('./TechnicalDifficulties').TechnicalDifficulties,
  },
  step_completion: { transition: 'scale' },
  onboarding_completion: { transition: 'none' },
  onboarding_skip_prize: toCome,
  onboarding_gift_card_selection: toCome,
  recruit_setup: toCome,
} satisfies Routes;
