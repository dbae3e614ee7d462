import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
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
