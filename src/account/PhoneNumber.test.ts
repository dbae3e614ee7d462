import { servers } from '../../test/servers';
import { startServices } from '../../test/services';

const record = 'GET /api/v2/member/attributes.json';
const member = { id: 1, player_id: 11, features: [] };

test.each<[string, number | undefined, string, isMerged: boolean]>([
  ['are one by then', 2, 'Success!', true],
  ['are not', 1, 'Failed To Merge Accounts', false],
  ["can't be looked up", undefined, 'Error', false],
])('after a lost response to a merge, the accounts %s', async (_case, id, title, isMerged) => {
  jest.useFakeTimers();
  const { Lib } = startServices();
  const { PhoneNumber } = require('./PhoneNumber') as typeof import('./PhoneNumber');
  Lib.Member.set({ ...member });
  if (id) servers.answer(record, { ...member, id });
  const merging = PhoneNumber.confirmMerge('Field');
  await jest.advanceTimersByTimeAsync(30_000);
  expect(Boolean((await merging).meta?.success)).toBe(isMerged);
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(1);
  expect(Lib.Modals.alert).toHaveBeenCalledWith(expect.any(String), title);
});

test.each([
  ['confirm', 'confirm_number'],
  ['reverify', 'reverify'],
] as const)('the token from "%s" is not used for the next account', async (path, check) => {
  jest.useFakeTimers();
  const { Lib } = startServices();
  const { PhoneNumber } = require('./PhoneNumber') as typeof import('./PhoneNumber');
  Lib.Member.set({ ...member });
  servers.answer(`POST /api/v3/phone_numbers/${path}`, { meta: { success: true, jwt: 'former' } });
  const checking = PhoneNumber[check]('123456', '2065550123');
  Lib.Member.set({ ...member, id: 2 });
  Lib.JWT.set('own');
  expect(await checking).toBeNull();
  expect(Lib.JWT.val).toBe('own');
});
