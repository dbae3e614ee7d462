import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import type { Challenge } from '../../lib/records/offerRecords';
import { Store } from '../../lib/Store';
import { Trigger } from '../../lib/Trigger';
import { trackActivity } from '../../offers/activities/trackedActivity';
import { OnboardingGroupChallenges } from './OnboardingGroupChallenges';
import { PlayActionBonusModal } from './PlayActionBonusModal';

const minute = 60_000;
const goal: Challenge = {
  guid: 'g1',
  challenge_title: 'Reach level 5',
  challenge_type: 'goal',
  app_title: 'Word Harbor',
};

/** True while another modal is open. */
let isBusy: boolean;

beforeEach(() => {
  isBusy = false;
  jest.useFakeTimers();
  Lib.Build.init();
  replaceServices({
    Modals: {
      alert: jest.fn(),
      component: jest.fn(),
      close: jest.fn(),
      closeAll: jest.fn(),
      visible: () => isBusy,
    },
    Router: { goHome: jest.fn() },
  });
  jest.spyOn(Lib.Member, 'isOnboarding').mockReturnValue(true);
});

const asked = () =>
  jest
    .mocked(Lib.Modals.component)
    .mock.calls.map(([{ props }]) => (props as { hasPassed: boolean }).hasPassed);

async function showGroup(challenge = goal) {
  servers.answer('GET /v2/offer_challenges.json', { offer_challenges: [challenge] });
  await showScreen(<OnboardingGroupChallenges group_name="cg1" />);
  await act(answered);
}

async function playFor(minutes: number, challenge = goal) {
  trackActivity(challenge);
  await act(async () => Trigger.fire('Orbexa.Install.opened'));
  jest.setSystemTime(Date.now() + minutes * minute);
  // Some phones report the return twice.
  await act(async () => {
    Trigger.fire('App.resume');
    Trigger.fire('App.resume');
  });
  await act(() => jest.advanceTimersByTimeAsync(2000));
}

test('a member who returns from a goal is asked once each time', async () => {
  await showGroup();
  await playFor(3);
  expect(asked()).toEqual([false]);
  await playFor(6);
  expect(asked()).toEqual([false, true]);
});

test.each<[string, Challenge]>([
  ['was paid meanwhile', { ...goal, completed_at: '2026-03-22T09:00:00Z' }],
  ['was replaced with its group', { ...goal, challenge_title: 'Reach level 9' }],
  ['is more time in an app', { ...goal, challenge_type: 'app_usage', incremental_usage: 600 }],
  ['is a day of use', { ...goal, challenge_type: 'app_usage' }],
])('there is no question about a goal that %s', async (_case, challenge) => {
  await showGroup();
  servers.answer('GET /v2/offer_challenges.json', { offer_challenges: [challenge] });
  await playFor(6, { ...challenge, challenge_title: goal.challenge_title });
  expect(asked()).toEqual([]);
  expect(Store.get('trackedPAB', {})).toEqual({});
});

test('the question waits until other modals have closed', async () => {
  await showGroup();
  isBusy = true;
  await playFor(6);
  expect(asked()).toEqual([]);
  isBusy = false;
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(asked()).toEqual([true]);
});

test('the question is still asked after a restart', async () => {
  Store.set('trackedPAB', { pab: goal, check_at: new Date(Date.now() - minute).toISOString() });
  await showGroup();
  expect(asked()).toEqual([true]);
});

test('a member is thanked only after the server has accepted the goal', async () => {
  await showScreen(<PlayActionBonusModal pab={goal} hasPassed />);
  await press('YES');
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(1);
  servers.answer('PUT /v2/offer_challenge/g1/complete', { status: 'ok' });
  await press('YES');
  screen.getByText(/Thank you for letting us know/);
  expect(servers.received('PUT /v2/offer_challenge/g1/complete')).toHaveLength(2);
});
