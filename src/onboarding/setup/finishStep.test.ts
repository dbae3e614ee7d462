import { startApp } from '../../../test/app';
import { servers } from '../../../test/servers';

type Steps = typeof import('./finishStep');

test.each<[string, boolean, (steps: Steps) => void]>([
  ['a second press on a step of the setup', false, (s) => s.finishStep({ fromRoot: true })],
  ['a step that a link has opened', true, (s) => s.finishStep({})],
  [
    'a step that the member has left meanwhile',
    false,
    (s) => s.finishStep({ navigation: { isFocused: () => false } }, { wait: 500 }),
  ],
  ['a sign-out', true, () => require('../../lib/Lib').Lib.Member.signout()],
])('%s mounts the main app again: %p', async (_case, isNew, end) => {
  const { run } = await startApp();
  const { handles } = require('../../lib/handles') as typeof import('../../lib/handles');
  const mainApp = () =>
    handles.rootNavigation?.getState()?.routes.map(({ name, key }) => [name, key]);
  const before = mainApp();
  expect(before).toEqual([['Navigator', expect.anything()]]);

  servers.answer('POST /login/signout.json', {});
  await run(() => end(require('./finishStep')));
  expect(mainApp()).toEqual([['Navigator', expect.anything()]]);
  expect(JSON.stringify(mainApp()) !== JSON.stringify(before)).toBe(isNew);
});
