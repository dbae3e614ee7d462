import { Lib } from '../../../lib/Lib';

test('the training camp counts what can be done, and leads on after each step', () => {
  const show = jest.spyOn(Lib.Modals, 'component').mockReset();
  const { Guide } = Lib;
  expect(Guide.completedPercentage()).toBe(0);
  Guide.removeStep('Training Camp', 'Enter daily giveaway');
  Guide.removeStep('Training Camp', 'Fist Bump Someone');

  Guide.stepCompleted('Play Trivia');
  Guide.stepCompleted('Play Trivia');
  expect(Guide.completedPercentage()).toBe(25);
  expect(show).toHaveBeenCalledTimes(1);
  expect(show.mock.calls[0]?.[0].props).toMatchObject({
    fromStep: { title: 'Play Trivia' },
    toStep: { title: 'Read Articles' },
  });

  for (const { title } of Guide.currentTrack().steps) Guide.stepCompleted(title);
  expect(Guide.completedPercentage()).toBe(100);
  // After the last one there is nowhere to lead to.
  expect(show).toHaveBeenCalledTimes(3);
});
