/*
 * Renders the tile for four kinds of onboarding step and checks by test id whether it shows up.
 * Each row puts one 'onboarding_challenge' feature on the member and fixes the answer of
 * isOnFinalStep, the two inputs that the tile decides on.
 */
import { screen } from '@testing-library/react-native';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { OnboardingAdCarouselTile } from './OnboardingAdCarouselTile';

beforeEach(() => {
  jest.useFakeTimers();
});

test.each([
  ['an app to install', { type: 'orbexa_challenge_list' }, false, true],
  ['something else', { type: 'invite' }, false, false],
  ['something else, as the last one', { type: 'invite' }, true, true],
  ['nothing that is known', {}, false, true],
])('with a step about %s', async (_case, data, isLast, isShown) => {
  jest.spyOn(Lib.Member, 'isOnFinalStep').mockReturnValue(isLast);
  Lib.Member.set({ id: 1, features: [{ slug: 'onboarding_challenge', data }] });
  await showScreen(<OnboardingAdCarouselTile />);
  expect(screen.queryByTestId('OnboardingAdCarouselTileView') !== null).toBe(isShown);
});
