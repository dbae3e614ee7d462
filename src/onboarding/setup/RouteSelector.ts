import { Lib } from '../../lib/Lib';

/** The screens of the root stack: the main app, the steps of the setup and what may stop a member. */
export type RootScreen =
  | 'Navigator'
  | 'TeamPicker'
  | 'GenderPicker'
  | 'AgePicker'
  | 'PushPermissionsSetup'
  | 'GiftCardPicker'
  | 'RecruitSetup'
  | 'InMarketSetup'
  | 'MemberDisabled'
  | 'TechnicalDifficulties'
  | 'RootPoints'
  | 'DevTools'
  | 'RecruitDevTools'
  | 'StepCompletion';

/** Knows which screen of the setup is due, and which one lies behind another. */
export const RouteSelector = {
  next(): RootScreen {
    const { current, anonymous, isDeveloper, disabled } = Lib.Member;
    const lacksTeam = Lib.Program.isUniversal() && !current.sports_team;

    if (Lib.Feature.iosPrerelease()) return lacksTeam ? 'TeamPicker' : 'Navigator';
    if (anonymous()) return 'TechnicalDifficulties';
    if (!isDeveloper() && (disabled() || isUnsupportedPhone())) return 'MemberDisabled';
    if (lacksTeam) return 'TeamPicker';
    if (asksForDemographics()) {
      if (!current.gender) return 'GenderPicker';
      if (!current.birth_year) return 'AgePicker';
    }
    if (Lib.Recruit.shouldDisplayRecruitScreen()) return 'RecruitSetup';
    if (Lib.Push.eligibleToRequest) return 'PushPermissionsSetup';
    if (Lib.Feed.shouldDisplayOnboardingGiftCardSelection()) return 'GiftCardPicker';
    return 'Navigator';
  },

  /** The screen behind one of the setup; empty when there is none. */
  back(screen: RootScreen): RootScreen | '' {
    const { isOnboarding, isSettingUp } = Lib.Member;
    // Who has the setup behind them was only asked for something new.
    if (!isSettingUp() && !isOnboarding()) return '';
    const beforePush = Lib.Recruit.shouldDisplayRecruitScreen() ? 'RecruitSetup' : 'AgePicker';
    switch (screen) {
      case 'GenderPicker':
        return Lib.Program.isUniversal() ? 'TeamPicker' : '';
      case 'AgePicker':
        return 'GenderPicker';
      case 'RecruitSetup':
        return 'AgePicker';
      case 'PushPermissionsSetup':
        return beforePush;
      case 'GiftCardPicker':
        return Lib.Push.eligibleThisSession ? 'PushPermissionsSetup' : beforePush;
      default:
        return '';
    }
  },
};

const isUnsupportedPhone = () =>
  Lib.Device.info.is_emulator || Lib.AppVersionHelper.isBelowMinVersion();

const asksForDemographics = () =>
  Lib.Mentorix.getFeatureFlagValue('demographics_question_tile') === 'visible';
