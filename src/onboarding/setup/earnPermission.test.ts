import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { emptyStore } from '../../account/emptyStore';
import { Lib } from '../../lib/Lib';
import { earnPermission } from './earnPermission';

const rewards = 'POST /rewards';

test('a permission is paid once on each phone', async () => {
  jest.useFakeTimers();
  Lib.Member.set({ id: 1 });
  const alert = jest.spyOn(Lib.Modals, 'alert').mockReturnValue();
  const earn = () => earnPermission(3000, 'Enabled push permissions');

  earn();
  await answered();
  // It may have been paid in an earlier installation of the app.
  servers.answer('GET /member/rewards.json', []);
  servers.answer(rewards, { status: 'You already earned these points.' });
  await jest.advanceTimersByTimeAsync(90_000);
  emptyStore();
  Lib.Member.set({ id: 2 });
  earn();
  earnPermission(500, 'Enabled Location Data');
  await answered();
  expect(servers.received(rewards).map(({ params }) => params.points)).toEqual([3000, 3000, 500]);
  expect(alert).not.toHaveBeenCalled();
});
