import { type ComponentType, createElement, type ReactElement } from 'react';
import type { ArrowGuideProps } from '../../ui/ArrowGuide';
import { Lib } from '../Lib';
import { VersionCompare } from '../phone/VersionCompare';
import type { Challenge } from '../records/offerRecords';
import { toPoints } from '../records/points';

const compared = (version: string) => VersionCompare(Lib.Mentorix.getFeedAssignment(), version);
const from = (version: string) => compared(version) >= 0;
const below = (version: string) => compared(version) < 0;

const hasFillImages = () => Lib.Config.isFeatureEnabled('custom_offer_fill_images');

/**
 * What a member's first steps look like, by their feed assignment. For "n.unknown", which is not known yet,
 * all comparisons with versions are false.
 */
export const Feed = {
  from,
  below,

  onboardingCarousel(
    selection_key = '',
    install_point_schedule?: Readonly<Record<string, number>>,
  ) {
    const newest = from('8.15') || Lib.Mentorix.getFeedAssignment() === '1.0';
    if (!newest && !from('8.4')) return element(Lib.OnboardingCarousel, { selection_key });
    const carousel =
      newest && hasFillImages() ? Lib.OnboardingCarouselV3 : Lib.OnboardingCarouselV2;
    return element(carousel, { selection_key, install_point_schedule });
  },

  dozovErirSetIndex: () => (from('8.12') ? 0 : null),
  shouldDisplayOnboardingCarouselLabels: () => from('8.11'),
  shouldDisplayWhiteTheme: () =>
    ['1.0', 'n.unknown'].includes(Lib.Mentorix.getFeedAssignment()) || from('8.10'),
  agePickerVersion: () => (from('8.9') && below('8.13') ? 2 : 1),

  /** Members choose a gift card once, unless they have a prize, have redeemed one or have skipped this. */
  shouldDisplayOnboardingGiftCardSelection: () =>
    from('8.8') &&
    below('8.13') &&
    !Lib.Mentorix.getFeatureFlagValue('skip_onboarding_prize') &&
    toPoints(Lib.Member.current.redemption_count) < 1 &&
    !Lib.Prize.isChosen() &&
    !Lib.Event.has_tracked('gift_card_selection_skipped'),

  inMarketSetupBackRoute: () => (from('8.8') ? 'GiftCardPicker' : 'AgePicker'),

  onboardingCompletionButtonText() {
    if (from('8.10')) return 'Redeem My $5 Gift Card';
    return from('8.8') ? 'Use My Points For This Gift Card' : 'Choose My Gift Card';
  },
  onboardingCompletionshowSelectionText: () => from('8.8'),
  onboardingCompletionAcceptRoute: () =>
    from('8.8') ? 'redemption/flow' : 'onboarding_gift_card_selection',
  onboardingCompletionIcon: () => (from('8.4') ? 'emoji_smiley' : 'check_circle'),

  shouldDirectlyLaunchApp: () => from('8.5'),
  completedOverlayColor: () => (from('8.4') ? 'rgba(35,64,28,0.5)' : 'rgba(114,203,142,0.8)'),
  shouldDisplay3dButton: () => from('8.1'),

  /** An arrow that points to the first app to install. */
  arrowGuide(guide?: ArrowGuideProps) {
    const isNeeded = guide && from('8.4') && !Lib.CheckPoints.has_installed_apps();
    return isNeeded ? element(Lib.ArrowGuide, guide) : null;
  },

  activityGroupChallenge(challenge: Challenge, listKey: string, isExpired: boolean) {
    if (!from('8.4')) return element(Lib.OfferChallenge, { challenge });
    return element(Lib.ActivityButton, {
      activity: Lib.Orbexa.Network.convertChallengeToActivity(challenge),
      listKey: `ActivityGroup: ${listKey}`,
      eventName: 'activity_group_item_pressed',
      isGrouped: true,
      isExpired,
      testID: 'ActivityGroupChallenge',
    });
  },

  /** Whether the member may install another app, or has to use one of the installed apps first. */
  canInstallNew() {
    const installed = Lib.Orbexa.Network.installedApps.length;
    const takesFirstSteps = from('8.4') && Lib.Member.isOnboarding();
    return (takesFirstSteps && installed < 3) || !Lib.Orbexa.Install.usage_required().length;
  },
};

/** Returns nothing if the app doesn't have the component. */
const element = <Props extends object>(
  component: ComponentType<Props> | undefined,
  props: Props,
): ReactElement | null => (component ? createElement(component, props) : null);
