import { servers } from '../../../test/servers';
import { emptyStore } from '../../account/emptyStore';
import { Lib } from '../../lib/Lib';
import { earnPermission } from './earnPermission';

const rewards = 'POST /rewards';

test('a permission pays once a phone, as soon as the server has taken it', async () => {
  jest.useFakeTimers();
  Lib.Member.set({ id: 1 });
  jest.spyOn(Lib.Modals, 'alert').mockReturnValue();
  const earn = () => earnPermission(3000, 'Enabled push permissions');

  await earn();
  servers.answer(rewards, { status: 'success', balance: 3000 });
  await earn();
  emptyStore();
  Lib.Member.set({ id: 2 });
  await earn();
  await earnPermission(500, 'Enabled Location Data');
  expect(servers.received(rewards).map(({ params }) => params.points)).toEqual([3000, 3000, 500]);
});
