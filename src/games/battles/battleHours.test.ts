import { beginningOf, hourInSeries } from './battleHours';

test.each([
  ['2026-07-25', 21, '2026-07-26T04:00Z', '9pm'],
  ['2026-12-24', 0, '2026-12-24T08:00Z', '12am'],
  ['2026-03-08', 1, '2026-03-08T09:00Z', '1am'],
  ['2026-03-08', 3, '2026-03-08T10:00Z', '3am'],
  ['2026-11-01', 2, '2026-11-01T10:00Z', '2am'],
])('a battle on %s at %i o’clock begins in Pacific time', (date, hour, begins, name) => {
  expect(beginningOf(date, hour)).toEqual(new Date(begins));
  expect(hourInSeries(new Date(begins))).toBe(name);
});
