import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { Elite } from './Elite';

const save = 'PUT /api/v2/members/pii.json';

test('a place is offered until it is reserved, and a refusal is explained', async () => {
  jest.useFakeTimers();
  const alert = jest.spyOn(Lib.Modals, 'alert').mockReturnValue();
  Lib.Member.set({ id: 1 });
  servers.answer('GET /member/elite_openings', { openings: 3 });
  await showScreen(<Elite />);
  servers.answer(save, { error: 'No places left' }, 422);
  await press('Reserve Your Spot');
  expect(alert).toHaveBeenCalledWith('No places left', 'Try Again?');

  servers.answer(save, { status: 'success' });
  const { load } = Lib.Member;
  const later = () => new Promise((resolve) => setTimeout(resolve, 3000)).then(load);
  jest.spyOn(Lib.Member, 'load').mockImplementationOnce(later);
  await press('Reserve Your Spot');
  expect(Lib.Member.current.elite_reserved_at).toBeDefined();
  screen.getByText('Become Elite');
  await act(() => jest.advanceTimersByTimeAsync(3000));
  screen.getByText('Elite Reservation Complete!');
});
