/*
 * Checks that a call fires `Badges.updated` when it changes a badge and stays silent when it does
 * not.
 */
import { Badges } from './Badges';
import { Trigger } from './Trigger';

test('each change of a badge is shown in the tab bar', () => {
  const updated = jest.fn();
  Trigger.on('Badges.updated', 'test', updated);
  const { profile, home } = Badges.types;

  expect(Badges.set(profile, 3)).toBe(true);
  expect(Badges.set(profile, 3)).toBe(false);
  // An empty text is stored as a single blank, so setting it again changes nothing.
  expect(Badges.set(home, '')).toBe(true);
  expect(Badges.set(home, '')).toBe(false);
  expect(Badges.set(home, {} as never)).toBe(false);
  expect(updated).toHaveBeenCalledTimes(2);
  expect(Badges.all()).toMatchObject({ profile: 3, home: ' ' });

  Badges.remove(profile);
  expect(updated).toHaveBeenCalledTimes(3);
  expect(Badges.get(profile)).toBeUndefined();
});
