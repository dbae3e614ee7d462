import { act, screen, userEvent } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { OnboardingAppUsageButton } from './OnboardingAppUsageButton';

test.each<[string, unknown, number, string[]]>([
  ['silent', '<html>', 502, ['Please check your connection and try again.']],
  ['against it', { error: 'Too late.' }, 422, ['Too late.']],
  [
    'done with it',
    { bonus: { status: 'already granted' } },
    200,
    ['These points were paid already.'],
  ],
])(
  'a press explains why there are no points when the server is %s',
  async (_case, body, status, told) => {
    jest.useFakeTimers();
    const alert = jest.spyOn(Lib.Modals, 'alert').mockReset();
    Lib.Member.set({ id: 1, player_id: 11 });
    servers.answer('PUT /api/v1/players/11/onboarding/app_tracking_enabled', body, status);
    await showScreen(<OnboardingAppUsageButton />);
    await press('Redeem Bonus Points');
    expect(alert.mock.calls.map(([text]) => text)).toEqual(told);
  },
);

test('the points are not claimed again while they are being claimed', async () => {
  jest.useFakeTimers();
  const alert = jest.spyOn(Lib.Modals, 'alert').mockReset();
  const bonus = { status: 'granted', bonus_name: 'bonus_onboarding_enabled_app_tracking' };
  const claim = jest
    .spyOn(Lib.Member, 'takeOnboardingStep')
    .mockImplementationOnce(() => new Promise((resolve) => setTimeout(resolve, 3000, { bonus })))
    .mockResolvedValue({ bonus: { status: 'already granted' } });
  await showScreen(<OnboardingAppUsageButton />);
  await userEvent.press(screen.getByText(/^Redeem Bonus Points/));
  act(() => Trigger.fire('App.resume'));
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(claim).toHaveBeenCalledTimes(1);
  expect(alert).not.toHaveBeenCalled();
});
