/*
 * Checks the percentage, the order of the steps and the one-time transitions of Guide, using its
 * shared track and stored completions.
 */
import { Lib } from '../../../lib/Lib';

test('the training camp counts the possible steps, and each one leads to the next', () => {
  const show = jest.spyOn(Lib.Modals, 'component').mockReset();
  const { Guide } = Lib;
  expect(Guide.completedPercentage()).toBe(0);
  Guide.removeStep('Training Camp', 'Enter daily giveaway');
  Guide.removeStep('Training Camp', 'Fist Bump Someone');

  // Four of the six Android steps are left, so one done makes 25. The repeated call changes
  // neither the percentage nor the number of modals.
  Guide.stepCompleted('Play Trivia');
  Guide.stepCompleted('Play Trivia');
  expect(Guide.completedPercentage()).toBe(25);
  expect(show).toHaveBeenCalledTimes(1);
  expect(show.mock.calls[0]?.[0].props).toMatchObject({
    fromStep: { title: 'Play Trivia' },
    toStep: { title: 'Read Articles' },
  });

  // Articles and the app install add two modals to the first; trivia was already announced, and
  // the last step ends at 100 percent without one.
  for (const { title } of Guide.currentTrack().steps) Guide.stepCompleted(title);
  expect(Guide.completedPercentage()).toBe(100);
  // There is no next step after the last one.
  expect(show).toHaveBeenCalledTimes(3);
});
