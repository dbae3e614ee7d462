export type TimeUnit = 'seconds' | 'minutes' | 'hours' | 'days';
type Moment = Date | string | number;

const millisecondsIn: Record<TimeUnit, number> = {
  seconds: 1_000,
  minutes: 60_000,
  hours: 3_600_000,
  days: 86_400_000,
};

const months = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];
const days = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

const loaded_at = new Date();

/** Calculates and formats dates, in the phone's time zone. */
export const TimeHelper = {
  /** The abbreviation of the time zone, if the phone provides one: "… GMT-0500 (EST)". */
  time_zone: () => /\(([A-Z]+)\)/.exec(new Date().toString())?.[1],

  now: () => new Date(),
  add: (date: Date, amount: number, unit: TimeUnit) =>
    new Date(date.getTime() + amount * millisecondsIn[unit]),
  subtract: (date: Date, amount: number, unit: TimeUnit) => TimeHelper.add(date, -amount, unit),
  after: (amount: number, unit: TimeUnit) => TimeHelper.add(new Date(), amount, unit),
  tomorrow: () => TimeHelper.after(1, 'days'),

  /** 03/22/2026 */
  date: (date = new Date()) =>
    `${twoDigits(date.getMonth() + 1)}/${twoDigits(date.getDate())}/${date.getFullYear()}`,
  /** March 22nd, 2026 */
  date3: (date = new Date()) => `${TimeHelper.date5(date)}, ${date.getFullYear()}`,
  /** March 22nd */
  date5: (date = new Date()) => `${months[date.getMonth()]} ${TimeHelper.ordinal(date.getDate())}`,

  /** Monday Jan 5th */
  weekday: (date = new Date()) =>
    `${date.toLocaleDateString('en-US', { weekday: 'long' })} ${TimeHelper.month_name(date)} ${TimeHelper.ordinal(date.getDate())}`,
  /** Sunday, Sep 8 @ 1:05pm */
  game_time(date = new Date()) {
    const weekday = date.toLocaleDateString('en-US', { weekday: 'long' });
    const clock = TimeHelper.clock(date).replace(/\s/, '').toLowerCase();
    return `${weekday}, ${TimeHelper.month_name(date)} ${date.getDate()} @ ${clock}`;
  },
  /** 3:45 PM */
  clock: (date = new Date()) =>
    date.toLocaleTimeString('en-US', { hour: 'numeric', minute: '2-digit' }),
  /** "today at 3:45 PM" */
  calendar(moment?: Moment | null) {
    const date = new Date(moment ?? Date.now());
    const isOn = (day: Date) => TimeHelper.str_date(day) === TimeHelper.str_date(date);
    const clock = TimeHelper.clock(date);
    if (isOn(new Date())) return `today at ${clock}`;
    return `${isOn(TimeHelper.beginning_of_tomorrow()) ? 'tomorrow' : TimeHelper.date5(date)} at ${clock}`;
  },

  dayOfWeek: (date = new Date()) => days[date.getDay()] ?? '',
  month_name: (date: Date) => (months[date.getMonth()] ?? '').slice(0, 3),

  midnight: (date = new Date()) => new Date(date.getFullYear(), date.getMonth(), date.getDate()),
  /** The midnight that ends the date's day. */
  beginning_of_tomorrow: (date = new Date()) =>
    new Date(date.getFullYear(), date.getMonth(), date.getDate() + 1),

  /** The end of the current hour. It doesn't use the local hour, which occurs twice when the clocks go back. */
  endOfHour(date = new Date()) {
    const passed = (date.getMinutes() * 60 + date.getSeconds()) * 1000 + date.getMilliseconds();
    return new Date(date.getTime() - passed + millisecondsIn.hours);
  },

  /** Converts a day such as "2026-03-22". (In America, `new Date(text)` would be on the day before.) */
  dayOf(key: string) {
    const [year = 0, month = 1, day = 1] = key.split('-').map(Number);
    return new Date(year, month - 1, day);
  },

  /** 2026-03-22 */
  str_date: (date = new Date()) =>
    `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`,
  timestamp: (date = new Date()) => date.toLocaleString(),
  /** 2026-03-22T09:05:00-07:00 */
  isoWithOffset(date = new Date()) {
    const minutes = -date.getTimezoneOffset();
    const offset = [Math.abs(minutes) / 60, Math.abs(minutes) % 60]
      .map((part) => twoDigits(Math.floor(part)))
      .join(':');
    const local = new Date(date.getTime() + minutes * 60_000).toISOString().slice(0, 19);
    return `${local}${minutes < 0 ? '-' : '+'}${offset}`;
  },

  /** 1st, 22nd, 113th */
  ordinal(count: number) {
    const teen = count % 100 >= 11 && count % 100 <= 13;
    const suffix = (!teen && ['th', 'st', 'nd', 'rd'][count % 10]) || 'th';
    return `${count}${suffix}`;
  },

  /** Whether a time has passed. A missing time counts as passed. */
  hasPassed: (moment?: Moment | null) => !moment || Date.now() > new Date(moment).getTime(),

  /** Returns a − b in the given unit, with fractions. */
  diff: (a: Moment, b: Moment = new Date(), unit: TimeUnit = 'seconds') =>
    unit in millisecondsIn
      ? (new Date(a).getTime() - new Date(b).getTime()) / millisecondsIn[unit]
      : undefined,

  time_since_loaded: () => (Date.now() - loaded_at.getTime()) / 1000,
};

const twoDigits = (value: number) => String(value).padStart(2, '0');
