import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import type { MemberRecord } from '../../lib/records/memberRecords';
import { OnboardingCompletion } from './OnboardingCompletion';
import { OnboardingSkipPrize } from './OnboardingSkipPrize';

const feature_flags = [{ name: 'home_feed', value: 'feed8' }];

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Lib.Router, 'goHome').mockReset();
  jest.spyOn(Lib.Modals, 'alert').mockReset();
});

test.each<[string, MemberRecord, boolean, boolean]>([
  ['with the points for the first card stays', { points: 45_000 }, false, true],
  ['without the points goes home', { points: 44_999 }, false, false],
  ['with a redeemed card goes home', { points: 60_000, redemption_count: 1 }, false, false],
  ['with developer tools stays', { points: 0 }, true, true],
])('a member %s', async (_case, record, fromMenu, stays) => {
  Lib.Member.current = { id: 1, feature_flags, ...record };
  await showScreen(<OnboardingCompletion fromMenu={fromMenu} />);
  expect(Lib.Router.goHome).toHaveBeenCalledTimes(stays ? 0 : 1);
});

test('a member who redeems the card on another phone goes home', async () => {
  Lib.Member.current = { id: 1, feature_flags, points: 45_000 };
  await showScreen(<OnboardingCompletion />);
  const record = { id: 1, feature_flags, points: 0, redemption_count: 1 };
  servers.answer('GET /api/v2/member/attributes.json', record);
  await act(async () => void (await Lib.Member.load()));
  expect(Lib.Router.goHome).toHaveBeenCalledTimes(1);
});

test('the onboarding can not be ended before the points are earned', async () => {
  Lib.Member.current = { id: 1, feature_flags, points: 3500 };
  await showScreen(<OnboardingSkipPrize />);
  expect(Lib.Router.goHome).toHaveBeenCalledTimes(1);
});

test('keeping the points can be tried again until the server has accepted it', async () => {
  const skip = 'POST /api/v2/onboarding/skip_initial_redemption';
  servers.answer('GET /api/v2/member/attributes.json', { id: 1, points: 45_000 });
  Lib.Member.current = { id: 1, points: 45_000 };
  await showScreen(<OnboardingSkipPrize />);
  await press('Go Home');
  servers.answer(skip, { error: 'Your card is on its way.' }, 422);
  await press('Go Home');
  expect(jest.mocked(Lib.Modals.alert).mock.calls.map(([text]) => text)).toEqual([
    'Please check your connection and try again.',
    'Your card is on its way.',
  ]);
  expect(Lib.Router.goHome).not.toHaveBeenCalled();

  servers.answer(skip, { status: 'success' });
  await press('Go Home');
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(Lib.Router.goHome).toHaveBeenCalledTimes(1);
  screen.getByText('Go Home');
});
