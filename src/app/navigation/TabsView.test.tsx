import { startApp } from '../../../test/app';

test('screen readers read the number of a badge, and "new" for a red dot', async () => {
  const { Lib, screen, run } = await startApp();
  await run(() => {
    Lib.Badges.set('badge.rewards', '');
    Lib.Badges.set('badge.profile', 3);
  });
  screen.getByRole('tab', { name: 'REWARD, new' });
  screen.getByRole('tab', { name: 'PROFILE, 3' });
});
