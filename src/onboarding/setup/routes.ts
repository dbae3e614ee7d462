import type { Routes, RoutesToCome } from '../../lib/routes';

export const routes = {
  technical_difficulties: {
    load: () => require('./TechnicalDifficulties').TechnicalDifficulties,
  },
  team_picker: { load: () => require('./TeamPicker').TeamPicker, transition: 'vertical' },
  gender_picker: { load: () => require('./GenderPicker').GenderPicker },
  age_picker: { load: () => require('./AgePicker').AgePicker },
  age_picker_v2: { load: () => require('./AgePickerV2').AgePickerV2 },
  existing_account_flow: { load: () => require('./ExistingAccountFlow').ExistingAccountFlow },
  gift_card_picker: { load: () => require('./GiftCardPicker').GiftCardPicker },
  push_permissions_setup: {
    load: () => require('./PushPermissionsSetup').PushPermissionsSetup,
  },
  recruit_setup: { load: () => require('./RecruitSetup').RecruitSetup },
  inmarket_setup: { load: () => require('./InMarketSetup').InMarketSetup },
  onboarding_gift_card_selection: {
    load: () => require('./OnboardingGiftCardSelection').OnboardingGiftCardSelection,
  },
  onboarding_completion: {
    load: () => require('./OnboardingCompletion').OnboardingCompletion,
    transition: 'none',
  },
  onboarding_skip_prize: { load: () => require('./OnboardingSkipPrize').OnboardingSkipPrize },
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
  dg_onboarding_fork: {},
} as const satisfies RoutesToCome;
