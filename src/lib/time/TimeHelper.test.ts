import { daysAgo } from './daysAgo';
import { TimeHelper } from './TimeHelper';

const noon = (year: number, month: number, day: number) => new Date(year, month - 1, day, 12);

test.each([
  [1, 'March 1st, 2026'],
  [2, 'March 2nd, 2026'],
  [3, 'March 3rd, 2026'],
  [4, 'March 4th, 2026'],
  [11, 'March 11th, 2026'],
  [12, 'March 12th, 2026'],
  [13, 'March 13th, 2026'],
  [21, 'March 21st, 2026'],
  [22, 'March 22nd, 2026'],
  [23, 'March 23rd, 2026'],
])('writes day %i with its suffix', (day, text) => {
  expect(TimeHelper.date3(noon(2026, 3, day))).toBe(text);
});

test('formats dates', () => {
  const date = new Date(2026, 8, 2, 9, 5);
  const { date: american, str_date, month_name } = TimeHelper;
  expect([american, str_date, month_name].map((write) => write(date))).toEqual([
    '09/02/2026',
    '2026-09-02',
    'Sep',
  ]);
});

test('days and hours are in the time zone of the phone', () => {
  const date = TimeHelper.dayOf('2026-03-08');
  expect([date.getDate(), date.getHours()]).toEqual([8, 0]);
  expect(TimeHelper.endOfHour(new Date(2026, 11, 31, 23, 40))).toEqual(new Date(2027, 0, 1));
  const moment = new Date(2026, 2, 8, 9, 5);
  expect(TimeHelper.isoWithOffset(moment)).toMatch(/^2026-03-08T09:05:00[+-]\d\d:\d\d$/);
  expect(new Date(TimeHelper.isoWithOffset(moment))).toEqual(moment);
  expect([111, 101, 1022].map(TimeHelper.ordinal)).toEqual(['111th', '101st', '1022nd']);
});

test('formats times relative to today', () => {
  jest.useFakeTimers({ now: new Date(2026, 0, 5, 23, 50) });
  const moments = [new Date(2026, 0, 5, 15, 45), new Date(2026, 0, 6), noon(2026, 1, 22)];
  expect(moments.map(TimeHelper.calendar)).toEqual([
    'today at 3:45 PM',
    'tomorrow at 12:00 AM',
    'January 22nd at 12:00 PM',
  ]);
  expect(TimeHelper.weekday()).toBe('Monday Jan 5th');
  expect(TimeHelper.game_time(new Date(2026, 8, 6, 13, 5))).toBe('Sunday, Sep 6 @ 1:05pm');
});

test('compares times', () => {
  jest.useFakeTimers({ now: noon(2026, 3, 1) });
  expect(TimeHelper.diff('2026-01-02', '2026-01-01', 'hours')).toBe(24);
  expect(TimeHelper.diff('2026-01-02', '2026-01-01', 'weeks' as never)).toBeUndefined();
  expect(TimeHelper.hasPassed(null)).toBe(true);
  expect(TimeHelper.hasPassed(TimeHelper.after(1, 'seconds'))).toBe(false);
  expect(TimeHelper.hasPassed(TimeHelper.subtract(new Date(), 1, 'seconds').toISOString())).toBe(
    true,
  );
  expect(daysAgo(1)).toBe('2026-02-28');
});
