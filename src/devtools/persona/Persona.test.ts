/*
 * Tests the made-up member through the public operations of Lib.Persona and checks the results in
 * its data, in Lib.Member and in the stores. The persona lives in module state, so it is seeded
 * anew before each test, after the test build and the signed-in member are set. After each test,
 * the samples are compared with their text from the start.
 */
import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { Trigger } from '../../lib/Trigger';
import { TimeHelper } from '../../lib/time/TimeHelper';
import * as sampleData from '../samples/sampleData';
import * as sampleMessages from '../samples/sampleMessages';
import { SampleOffers } from '../samples/sampleOffers';

/**
 * Taken once on loading. An operation that edits a sample in place, instead of its own data, makes
 * the comparison in afterEach fail.
 */
const samples = JSON.stringify([sampleData, sampleMessages, SampleOffers]);
const anna = { id: 1, member_id: 1, player_id: 11, guid: 'anna', points: 500 };
const dayOffset = (days: number) => {
  const day = new Date();
  day.setDate(day.getDate() + days);
  return TimeHelper.str_date(day);
};

beforeEach(() => {
  Lib.Build.init({ testing: true });
  // The copy keeps anna unchanged for the other tests, whatever is done to the record.
  Lib.Member.set({ ...anna });
  Lib.Persona.reset();
});
afterEach(() => expect(JSON.stringify([sampleData, sampleMessages, SampleOffers])).toBe(samples));

test('each day with points keeps its own entry in the history', () => {
  Lib.Persona.add_points(100);
  Lib.Persona.next_day();
  Lib.Persona.add_points(70);
  Lib.Persona.next_day();
  // The 100 points move back twice and the 70 once, and the new day starts with 0.
  expect(Lib.Persona.getData('daily_point_history')).toEqual({
    [dayOffset(-2)]: 100,
    [dayOffset(-1)]: 70,
    [dayOffset(0)]: 0,
  });
  expect(Lib.Persona.getData('member')).toMatchObject({ account_age: 2, daily_points: 0 });
});

test('the made-up member has the ids of the signed-in one', () => {
  const replaced = jest.fn();
  // Listening has to start before add_points, because that call hands the member to Lib.Member.
  Trigger.on('Member.replaced', 'test', replaced);
  Lib.Persona.add_points(100);
  Lib.Persona.setMember({ phone_verification_status: 'verified' });
  // The ids are those of anna, but the points are not her 500: the made-up member starts at 0 and
  // gained 100.
  expect(Lib.Member.current).toMatchObject({ ...anna, points: 100 });
  expect(replaced).not.toHaveBeenCalled();
});

test('a new day clears the stored data, but not the account of the phone', () => {
  const { secureStorage } =
    require('../../platform/secureStorage') as typeof import('../../platform/secureStorage');
  secureStorage.set('device_id', 'after the sign-out');
  Store.set('badge.home', ' ');
  Lib.Persona.next_day();
  expect(Store.get('badge.home', '')).toBe('');
  expect(Lib.Member.deviceId()).toBe('after the sign-out');
});

test('an action counts for its install, and other installs are unknown', () => {
  const offer = { id: 7, title: 'Word Harbor' };
  Lib.Persona.install_apps([{ offer }, { offer: { id: 8 } }]);
  const [install, other] = Lib.Persona.getData('installed_apps')?.active ?? [];
  // Both installs may be made within the same millisecond, so this holds only because newInstallId
  // counts on from a used number.
  expect(install?.id).not.toBe(other?.id);
  Lib.Persona.add_action({ installed_app_id: install?.id ?? 0, points: 10, total_usage: 300 });
  expect(Lib.Persona.findInstall(7, 'offer_id')).toMatchObject({ step_count: 1, total_usage: 300 });
  expect(Lib.Persona.findInstall(9, 'offer_id')).toBeUndefined();
  expect(Lib.Member.current.points).toBe(10);
});

test('ten events earn an entry for the hourly prize', () => {
  // Nine events stay below the threshold; the tenth reaches it, which sets the count back to 0.
  for (let count = 0; count < 9; count++) Lib.Persona.hourlyPrizeStep();
  expect(Lib.Persona.hourlyPrizeStep()).toMatchObject({ event_count: 0, entry_count: 1 });
});
