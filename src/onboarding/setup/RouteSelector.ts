import { Lib } from '../../lib/Lib';

/** The screens of the root stack: the main app, the setup steps and the pages that replace the app. */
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

/** Finds the next and the previous screen of the setup. */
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

  /** Returns the screen before one of the setup, or an empty text when there is none. */
  back(screen: RootScreen): RootScreen | '' {
    const { isOnboarding, isSettingUp } = Lib.Member;
    // After the setup, a step that is opened again has no previous one.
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
