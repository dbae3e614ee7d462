/*
 * Checks where the drawer rests, how it follows a drag and where it goes on release. The cases
 * share one geometry, so their numbers depend on it.
 */
import { draggedTo, drawerPositions, releasedTo } from './drawerMotion';

/**
 * This gives up = 800 - (290 + 88) = 422, down = 422 + 290 / 1.5 and a threshold of 290 / 11,
 * about 26.4.
 */
const positions = drawerPositions(800, { containerHeight: 290, offset: 88 });
const { up, down } = positions;

it('is at the lower edge of the screen', () => {
  expect(up).toBe(422);
  expect(down).toBeCloseTo(615.33);
  // Without an offset, up is 510, and `downDisplay` replaces the 290 / 1.5.
  expect(drawerPositions(800, { containerHeight: 290, downDisplay: 100 }).down).toBe(610);
});

it.each([
  ['follows the finger', up, 50, 472],
  ['resists above its highest position', up, -100, 412],
  ['can be pulled only so far', up, -5000, up - Math.sqrt(800)],
])('%s', (_, from, distance, y) => {
  expect(draggedTo(from, distance, up, 800)).toBeCloseTo(y);
});

// The pushes by 27 and 26 lie on either side of the threshold.
it.each([
  ['a long pull opens it', down, -30, 'up'],
  ['a short pull does not', down, -20, undefined],
  ['a long push closes it', up, 27, 'down'],
  ['a short push does not', up, 26, undefined],
  ['it never goes above its highest position', up, -100, undefined],
])('%s', (_, from, distance, goal) => {
  expect(releasedTo(from, distance, positions)).toBe(goal);
});
