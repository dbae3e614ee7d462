import { timeInFront, type UsageEvent, usageEventType } from './timeInFront';

const { resumed, paused, shutdown, startup } = usageEventType;
const midnight = new Date(2026, 0, 15).getTime();
const minute = 60_000;

/** A usage event: minutes count from midnight, and "Word Harbor/map" is a screen of an app. */
type Story = [minutes: number, type: UsageEvent['type'], place?: string][];

const stories: [string, Story, Record<string, number>][] = [
  [
    'an app that is left and opened again',
    [
      [10, resumed, 'word/map'],
      [15, paused, 'word/map'],
      [20, resumed, 'word/map'],
      [22, paused, 'word/map'],
    ],
    { word: 7 },
  ],
  [
    'two screens of one app, with the first one leaving after the second one came',
    [
      [10, resumed, 'word/map'],
      [15, resumed, 'word/level'],
      [15, paused, 'word/map'],
      [20, paused, 'word/level'],
    ],
    { word: 10 },
  ],
  [
    'an app in front since before midnight',
    [
      [-30, resumed, 'word/map'],
      [5, paused, 'word/map'],
    ],
    { word: 5 },
  ],
  [
    'an app that was left before midnight',
    [
      [-30, resumed, 'word/map'],
      [-20, paused, 'word/map'],
    ],
    {},
  ],
  ['an app in front until now', [[50, resumed, 'word/map']], { word: 10 }],
  [
    'a crash, where the next app ends the time',
    [
      [10, resumed, 'word/map'],
      [14, resumed, 'home/apps'],
      [15, paused, 'home/apps'],
    ],
    { word: 4, home: 1 },
  ],
  [
    'a crash, after which the same app starts again',
    [
      [10, resumed, 'word/map'],
      [12, resumed, 'word/start'],
      [15, paused, 'word/start'],
    ],
    { word: 5 },
  ],
  [
    'a phone that is turned off and on',
    [
      [10, resumed, 'word/map'],
      [14, shutdown],
      [30, startup],
      [31, resumed, 'home/apps'],
      [32, paused, 'home/apps'],
    ],
    { word: 4, home: 1 },
  ],
  [
    'a battery that was taken out',
    [
      [10, resumed, 'word/map'],
      [30, startup],
      [31, resumed, 'home/apps'],
      [32, paused, 'home/apps'],
    ],
    { home: 1 },
  ],
];

test.each(stories)('%s', (_name, story, minutes) => {
  const events = story.map(([time, type, place = 'android/']): UsageEvent => {
    const [packageName = '', screen] = place.split('/');
    return { type, time: midnight + time * minute, packageName, screen };
  });
  const times = timeInFront(events, midnight, midnight + 60 * minute);
  expect(times).toEqual(
    Object.fromEntries(Object.entries(minutes).map(([name, count]) => [name, count * minute])),
  );
});
