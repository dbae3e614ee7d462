import { type Services, startServices } from '../../test/services';
import { type InstalledApp, InstalledAppModel } from '../lib/records/InstalledAppModel';
import type { Challenge } from '../lib/records/offerRecords';

const offer = { id: 7, campaign_type: 'ongoing_usage', rewarded: true };
const words: InstalledApp = {
  id: 1,
  offer,
  bundle: 'com.words',
  campaign_type: 'ongoing_usage',
  ongoing_usage_unlocked: true,
  total_usage: 1000,
};

let Lib: Services['Lib'];
beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib } = startServices());
});

test('the activities of an app: the first purchase, a day of use, then the goals by position', () => {
  const { activityRows } = require('./activityRows') as typeof import('./activityRows');
  const bonuses = [
    { title: 'Level 20', bonus_type: 'goal', position: 2 },
    { title: 'Level 10', bonus_type: 'goal', position: 1, completed: true },
    { title: 'Level 5', bonus_type: 'goal', position: 0 },
    { title: 'Secret', bonus_type: 'goal', hidden: true },
    { title: 'Watch', bonus_type: 'ad_supported', daily_cap: 3, points: 50 },
    { title: 'Starter pack', bonus_type: 'initial_purchase', position: 3 },
    { title: 'Another pack', bonus_type: 'initial_purchase', position: 4 },
  ];
  const { open, completed, daily } = activityRows({ ...words, bonuses });
  const titles = [open, completed, daily].map((rows) =>
    rows.map(({ challenge_title }) => challenge_title),
  );
  expect(titles).toEqual([
    ['Starter pack', 'Play for 3:00 minutes', 'Level 5', 'Level 20'],
    ['Level 10'],
    ['Watch'],
  ]);
  expect(daily[0]?.total_points).toBe(150);
});

test('the row for a day of use finds its app on an iPhone, where its ID is a number', () => {
  const { usageRow } = require('./activityRows') as typeof import('./activityRows');
  const { installedAppOf } =
    require('./activities/installedAppOf') as typeof import('./activities/installedAppOf');
  const onIPhone = new InstalledAppModel({ ...words, bundle: 1400005102 });
  Lib.Orbexa.Network.installedApps = [onIPhone];
  expect(usageRow(onIPhone).map(installedAppOf)).toEqual([onIPhone]);
});

test('the longer use that a challenge requires is listed until the challenge ends', () => {
  const { activityRows, usageRow } = require('./activityRows') as typeof import('./activityRows');
  const app = { ...words, daily_points: 1000 };
  const keepPlaying = {
    app_id: 'com.words',
    challenge_type: 'app_usage',
    incremental_usage: 600,
    start_usage: 1000,
    total_points: 2000,
  };
  const pointsIn = () =>
    [...activityRows(app).open, ...usageRow(app)].map(({ total_points }) => total_points);

  Lib.Orbexa.Challenge.setExtended([keepPlaying]);
  expect(pointsIn()).toEqual([2000, 1000]);
  Lib.Orbexa.Challenge.setExtended([{ ...keepPlaying, completed_at: '2026-03-01T12:00:00Z' }]);
  expect(pointsIn()).toEqual([1000, 1000]);
});

const challenge = { incremental_usage: 600, start_usage: 1200 };

interface Case {
  challenge?: Challenge;
  /** The seconds that the phone counted. Without them, our app counts. */
  onPhone?: number;
  ownCount?: number;
  isPaid?: boolean;
}

test.each<[string, Case, seconds: number, target: number, minutesLeft: number]>([
  ['new use that the phone has counted', { onPhone: 1090 }, 90, 180, 2],
  ['use that our app has counted', { ownCount: 170 }, 170, 180, 1],
  ['a paid day', { onPhone: 1190, isPaid: true }, 180, 180, 1],
  ['a challenge', { challenge, onPhone: 1500 }, 300, 600, 5],
  ['a challenge on a paid day', { challenge, onPhone: 1500, isPaid: true }, 300, 600, 5],
  ['a challenge whose time our app counts', { challenge, ownCount: 500 }, 300, 600, 5],
  ['a challenge without any use yet', { challenge }, 0, 600, 10],
])('the use of an app today: %s', (_case, given, seconds, target, minutesLeft) => {
  const { usageToday } = require('./usageToday') as typeof import('./usageToday');
  const { onPhone, ownCount = 0, isPaid = false } = given;
  jest.spyOn(Lib.AppUsage, 'counts').mockReturnValue(onPhone !== undefined);
  jest.spyOn(Lib.Orbexa.Usage, 'canToday').mockReturnValue(!isPaid);
  Object.assign(Lib.Orbexa.Install.total_usage, { 'com.words': onPhone });
  Lib.InstallUsage.set_daily_usage(words, ownCount);
  expect(usageToday(words, given.challenge)).toMatchObject({ seconds, target, minutesLeft });
});
