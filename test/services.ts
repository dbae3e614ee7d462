import type { Lib as Index } from '../src/lib/Lib';

export type Services = ReturnType<typeof startServices>;

/**
 * Starts the app's services anew on the same phone, without its screens: alerts, navigation and the
 * application state only note what they are asked.
 */
export function startServices(build: Record<string, unknown> = {}) {
  jest.resetModules();
  jest.doMock('../src/ui/Modals', () => ({
    Modals: { alert: jest.fn(), confirm: jest.fn(), component: jest.fn(), close: jest.fn() },
  }));
  jest.doMock('../src/app/navigation/Router', () => ({
    Router: { ready: () => false, getNavStack: () => [], goto: jest.fn(), goHome: jest.fn() },
  }));
  const { handles } = require('../src/lib/handles') as typeof import('../src/lib/handles');
  const dispatch = jest.fn();
  handles.store = { dispatch, getState: () => ({}) };
  const { Lib } = require('../src/lib/Lib') as { Lib: typeof Index };
  Lib.Build.init(build);
  return { Lib, handles, dispatch };
}

/** Lets all requests that are under way get their answers. Needs fake timers. */
export const answered = () => jest.advanceTimersByTimeAsync(0);
