import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';

/** `grantedAfter` and `backAfter` are seconds after the press. */
test.each<[string, grantedAfter: number, backAfter: number, steps: number]>([
  ['while the settings are still open', 5, 20, 1],
  ['just before the member returns', 5, 5, 1],
  ['not at all', Number.POSITIVE_INFINITY, 5, 0],
])(
  'the step is reported once when access is granted %s',
  async (_case, grantedAfter, backAfter, steps) => {
    jest.useFakeTimers();
    Lib.Build.init();
    const start = Date.now();
    jest.spyOn(Lib.Member, 'isOnboarding').mockReturnValue(true);
    const step = { title: 'Enable app tracking', points: 5000, status: 'open' };
    Lib.Member.current = { id: 1, features: [{ slug: 'onboarding_steps', data: [step] }] };
    const takeStep = jest.spyOn(Lib.Member, 'takeOnboardingStep').mockResolvedValue({ bonus: {} });
    takeStep.mockClear();
    replaceServices({
      Modals: { closeAll: jest.fn() },
      AppUsage: {
        supported: () => true,
        grantPermission: jest.fn(),
        needPermission: async () => Date.now() - start < grantedAfter * 1000,
      },
    });
    await showScreen(<Lib.RequestUsageStatsPermissions />);
    screen.getByText('+5,000');
    await press('Enable Usage Access');
    await act(() => jest.advanceTimersByTimeAsync(backAfter * 1000));
    await act(async () => Trigger.fire('App.resume'));
    await act(() => jest.advanceTimersByTimeAsync(60_000));
    expect(takeStep).toHaveBeenCalledTimes(steps);
  },
);
