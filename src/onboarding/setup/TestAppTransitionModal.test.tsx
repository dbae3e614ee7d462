import { act, render, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { TestAppTransitionModal } from './TestAppTransitionModal';

test('members from the test app skip the first reward, and see how many points are missing', async () => {
  jest.useFakeTimers();
  const goHome = jest.spyOn(Lib.Router, 'goHome').mockReset();
  Lib.Member.current = { id: 1, points: 10_000 };
  render(<TestAppTransitionModal bonusPoints={10_000} />);
  screen.getByText(/earn 35,000 more points/);
  Lib.Member.current.points = 45_000;
  act(() => Trigger.fire('Points.earned'));
  expect(screen.queryByText(/more points/)).toBeNull();

  await press('Accept 10,000 Points');
  expect(goHome).toHaveBeenCalledTimes(1);

  // The first request got no response.
  const skip = 'POST /api/v2/onboarding/skip_initial_redemption';
  expect(servers.received(skip)).toHaveLength(1);
  servers.answer(skip, '');
  servers.answer('GET /api/v2/member/attributes.json', { id: 1 });
  await act(() => jest.advanceTimersByTimeAsync(10 * 60_000));
  expect(servers.received(skip)).toHaveLength(2);
});
