import { startApp } from '../../../test/app';
import { replaceServices } from '../../../test/services';

test('"Resume" starts a new session for the app that should be in use', async () => {
  const { screen, run, wait } = await startApp();
  const { fireEvent } = require('@testing-library/react-native/pure');
  const { handles } = require('../../lib/handles') as typeof import('../../lib/handles');
  const { Store } = require('../../lib/Store') as typeof import('../../lib/Store');
  const offer = { id: 5, display_title: 'Word Harbor' };
  const app = { id: 3, offer, ongoing_usage_unlocked: true };
  const calls: string[] = [];
  let seconds = 180;
  replaceServices({
    Orbexa: {
      Network: {
        isInactive: () => false,
        targetSessionDuration: () => 180,
        installedApps: [],
        getInstalledApps: () => [],
        actionsToday: () => [],
      },
      Install: { forOffer: () => app, opened: () => {} },
      Usage: {
        canToday: () => true,
        paysDays: () => true,
        isPaidToday: () => false,
        use: ({ display_title }: typeof offer) => calls.push(`use ${display_title}`),
      },
    },
    InstallUsage: {
      get_daily_usage: () => seconds,
      app_session_active: () => ({ id: 9, installed_app_id: 3, installed_app: app }),
      can_cancel_app_session: () => true,
      delete_app_session: (id: number) => calls.push(`delete ${id}`),
    },
  });
  const remind = async () => {
    await run(() => handles.toolbar?.updateToolbar());
    await wait(7);
  };

  Store.set('app/usage', { id: 3, started_at: '2026-01-15T09:00:00Z' });
  await remind();
  expect(screen.queryByText('App usage in progress')).toBeNull();

  Store.rm('app/usage');
  await remind();
  expect(screen.queryByText('App usage in progress')).toBeNull();

  seconds = 170;
  await remind();
  screen.getByText(/You should be using Word Harbor until today at/);
  await run(() => fireEvent.press(screen.getByText('Resume')));
  expect(calls).toEqual(['delete 9', 'use Word Harbor']);

  // The member starts this app on another screen, which sets this handle.
  handles.skipAppSessionHeaderDisplayFor = 3;
  await remind();
  expect(screen.queryByText('App usage in progress')).toBeNull();
  expect(calls).toHaveLength(3);
});
