import { ArrowGuide } from '../../ui/ArrowGuide';
import { Lib } from '../Lib';
import { Feed } from './Feed';

const assign = (assignment: string) =>
  jest.spyOn(Lib.Mentorix, 'getFeedAssignment').mockReturnValue(assignment);

test.each([
  ['n.unknown', 1, 'Choose My Gift Card', true],
  ['1.0', 1, 'Choose My Gift Card', true],
  ['8.4', 1, 'Choose My Gift Card', false],
  ['8.5', 1, 'Choose My Gift Card', false],
  ['8.8', 1, 'Use My Points For This Gift Card', false],
  ['8.9', 2, 'Use My Points For This Gift Card', false],
  ['8.10', 2, 'Redeem My $5 Gift Card', true],
  ['8.13', 1, 'Redeem My $5 Gift Card', true],
])('the first steps of feed %s', (assignment, agePicker, button, isWhite) => {
  assign(assignment);
  expect(Feed.agePickerVersion()).toBe(agePicker);
  expect(Feed.onboardingCompletionButtonText()).toBe(button);
  expect(Feed.shouldDisplayWhiteTheme()).toBe(isWhite);
});

test.each([
  ['n.unknown', true, 'OnboardingCarousel'],
  ['8.3', true, 'OnboardingCarousel'],
  ['8.4', true, 'OnboardingCarouselV2'],
  ['8.14', true, 'OnboardingCarouselV2'],
  ['8.15', false, 'OnboardingCarouselV2'],
  ['8.15', true, 'OnboardingCarouselV3'],
  ['1.0', true, 'OnboardingCarouselV3'],
] as const)(
  'the carousel of the first offers in feed %s (own pictures: %s)',
  (assignment, hasPictures, expected) => {
    assign(assignment);
    jest.spyOn(Lib.Config, 'isFeatureEnabled').mockReturnValue(hasPictures);
    expect(Feed.onboardingCarousel('welcome')?.type).toBe(Lib[expected]);
  },
);

test.each([
  ['8.3', false, undefined],
  ['8.4', false, ArrowGuide],
  ['8.4', true, undefined],
])(
  'an arrow points to the first app: feed %s, installed: %s',
  (assignment, isInstalled, expected) => {
    assign(assignment);
    jest.spyOn(Lib.CheckPoints, 'has_installed_apps').mockReturnValue(isInstalled);
    expect(Feed.arrowGuide({ show: true })?.type).toBe(expected);
  },
);

describe('the choice of a gift card', () => {
  beforeEach(() => {
    assign('8.8');
    Lib.Event.tracked = {};
    Lib.Member.current = {
      id: 1,
      redemption_count: 0,
      feature_flags: [{ name: 'skip_onboarding_prize', value: false }],
    };
  });

  test('is offered once', () => {
    expect(Feed.shouldDisplayOnboardingGiftCardSelection()).toBe(true);
    Lib.Event.track('gift_card_selection_skipped');
    expect(Feed.shouldDisplayOnboardingGiftCardSelection()).toBe(false);
  });

  test.each([
    ['in other feeds', () => assign('8.13')],
    ['after a redemption', () => Object.assign(Lib.Member.current, { redemption_count: 1 })],
    [
      'to members who chose one on another phone',
      () => Object.assign(Lib.Member.current, { prize_id: 7 }),
    ],
    ['without the flag', () => Object.assign(Lib.Member.current, { feature_flags: [] })],
  ])('is not offered %s', (_case, change) => {
    change();
    expect(Feed.shouldDisplayOnboardingGiftCardSelection()).toBe(false);
  });
});
