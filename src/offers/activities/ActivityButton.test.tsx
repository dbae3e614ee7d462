import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { type Activity, ActivityModel } from '../../lib/records/ActivityModel';
import { InstalledAppModel } from '../../lib/records/InstalledAppModel';
import { ActivityDetailsModal } from './ActivityDetailsModal';

const offer = { id: 7, campaign_type: 'ongoing_usage', rewarded: true, app: {} };
const words = new InstalledAppModel({ id: 1, offer_id: 7, offer, bundle: 'com.words' });
const goal = new ActivityModel({
  guid: '31',
  app_id: 'com.words',
  app_title: 'Word Harbor',
  challenge_title: 'Reach level 5',
  challenge_type: 'goal',
  post_ttc: true,
  ttc: 15,
  total_points: 1500,
});
const report = 'POST /v1/installed_apps/manual_complete_bonus';

let now = Date.now();

beforeEach(() => {
  // Presses that follow too quickly are ignored, even across tests.
  now += 60_000;
  jest.useFakeTimers({ now });
  Lib.Build.init();
  replaceServices({
    Router: { goto: jest.fn() },
    Modals: { alert: jest.fn(), component: jest.fn(), close: jest.fn() },
  });
  Lib.Orbexa.Network.forget();
  Lib.Orbexa.Network.installedApps = [words];
});

test.each([
  ['a row', () => <Lib.ActivityButton activity={goal} />, 'YEP!', 'COMPLETED', 'WORD HARBOR'],
  [
    'a card',
    () => <ActivityDetailsModal activity={goal} installedApp={words} />,
    'YES',
    'Close',
    'Contact Customer Support',
  ],
])(
  '%s shows a goal as completed only if the server accepts it',
  async (_case, render, yes, ...ends) => {
    const [whenAccepted, whenRefused] = ends;
    servers.answer(report, { success: true });
    await showScreen(render());
    await press(yes);
    expect(screen.getByText(whenAccepted)).toBeTruthy();
    expect(screen.queryByText(yes)).toBeNull();
    expect(servers.received(report)).toMatchObject([
      { params: { installed_app_id: 1, offer_bonus_id: 31 } },
    ]);
    screen.unmount();

    servers.answer(report, { success: false });
    await showScreen(render());
    await press(yes);
    expect(screen.getByText(whenRefused)).toBeTruthy();
    expect(screen.queryByText(whenAccepted)).toBeNull();
  },
);

test.each<[string, body: unknown, status: number, timesCompleted: number, end: string]>([
  ['is accepted with an empty response', '', 200, 0, 'COMPLETED'],
  ['is accepted, but the response is lost', '', 502, 1, 'COMPLETED'],
  ['does not arrive', '', 502, 0, 'WORD HARBOR'],
])('a goal that the member reports %s', async (_case, body, status, total_count, end) => {
  servers.answer(report, body, status);
  const bonuses = [{ offer_bonus_id: 31, total_count }];
  servers.answer('GET /v2/installed_apps.json', { active: [{ ...words, bonuses }] });
  await showScreen(<Lib.ActivityButton activity={goal} />);
  await press('YEP!');
  await act(() => jest.advanceTimersByTimeAsync(1500));
  expect(screen.getByText(end)).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(servers.received(report)).toHaveLength(1);
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(end === 'COMPLETED' ? 0 : 1);
});

test("a double press on an answer doesn't open the activity that moves up", async () => {
  jest.spyOn(Lib.Mentorix, 'getFeedAssignment').mockReturnValue('8.4');
  const next = new ActivityModel({ ...goal, guid: '32', post_ttc: false });
  await showScreen(
    <>
      <Lib.ActivityButton activity={goal} />
      <Lib.ActivityButton activity={next} testID="next" />
    </>,
  );
  fireEvent.press(screen.getByText('NOPE!'));
  fireEvent.press(screen.getByTestId('next'));
  await act(() => jest.advanceTimersByTimeAsync(300));
  fireEvent.press(screen.getByTestId('next'));
  await act(answered);
  expect(Lib.Router.goto).toHaveBeenCalledTimes(1);
});

const details = ['offer_detail', { offer }];

test.each<[string, Activity, feed: string, where: unknown[] | undefined]>([
  ['an app, by its screen', {}, '8.4', details],
  ['an app that was uninstalled', { app_id: 'com.gone' }, '8.5', details],
  ['my apps for an unknown app', { app_id: 'com.other' }, '8.5', ['myapps', expect.anything()]],
  ['the screen of an app whose activity is completed', { completed: true }, '8.5', details],
  ['battles', { challenge_type: 'app_battle_challenge' }, '8.5', ['app_battle']],
  ['more apps', { challenge_type: 'install_challenge' }, '8.5', ['more_apps']],
  ['nothing while the activity is pending', { challenge_type: 'pending' }, '8.5', undefined],
])('a press opens %s', async (_case, changes, feed, where) => {
  jest.spyOn(Lib.Mentorix, 'getFeedAssignment').mockReturnValue(feed);
  Lib.Orbexa.Network.inactiveApps = [new InstalledAppModel({ ...words, bundle: 'com.gone' })];
  const activity = new ActivityModel({ ...goal, post_ttc: false, ...changes });
  await showScreen(<Lib.ActivityButton activity={activity} testID="row" />);
  await userEvent.press(screen.getByTestId('row'));
  await act(answered);
  const { calls } = jest.mocked(Lib.Router.goto).mock;
  expect(calls).toEqual(where ? [where] : []);
});
