import type { Routes } from '../../lib/routes';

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
  onboarding: { load: () => require('./legacy/Onboarding').Onboarding },
  age_gender_form: { load: () => require('./legacy/AgeGenderForm').AgeGenderForm },
  dg_onboarding_fork: { load: () => require('./legacy/DGOnboardingFork').DGOnboardingFork },
  introduction: { load: () => require('./legacy/Introduction').Introduction },
  chooseReward: { load: () => require('./legacy/OnboardingPrizes').OnboardingPrizes },
} as const satisfies Routes;
