import type { Lib as Index, Services as ServiceTable } from '../src/lib/Lib';

export type Services = ReturnType<typeof startServices>;

type Fakes = { [Name in keyof ServiceTable]?: object | null };

/**
 * Restarts the app's services on the same phone, without screens. Alerts, navigation and the application state
 * are mocks. `require` all other modules that a test needs.
 */
export function startServices(build: Record<string, unknown> = {}) {
  expectFakeTimers();
  jest.resetModules();
  require('../src/app/provideServices');
  const { Lib } = require('../src/lib/Lib') as { Lib: typeof Index };
  const { Trigger } = require('../src/lib/Trigger') as typeof import('../src/lib/Trigger');
  const { Store } = require('../src/lib/Store') as typeof import('../src/lib/Store');
  const { handles } = require('../src/lib/handles') as typeof import('../src/lib/handles');
  replaceServices({
    Modals: {
      alert: jest.fn(),
      confirm: jest.fn(),
      component: jest.fn(),
      close: jest.fn(),
      visible: () => false,
    },
    Router: {
      ready: () => false,
      getNavStack: () => [],
      getCurrentRoute: () => 'error',
      showsAnnouncement: () => false,
      goto: jest.fn(),
      push: jest.fn(),
      back: jest.fn(),
      forget: jest.fn(),
      goHome: jest.fn(),
    },
  });
  const dispatch = jest.fn();
  handles.store = { dispatch, getState: () => ({}) };
  Lib.Build.init(build);
  return { Lib, Trigger, Store, handles, dispatch };
}

/** Replaces services until the end of the test. Null removes one. */
export function replaceServices(fakes: Fakes) {
  const { Lib } = require('../src/lib/Lib') as { Lib: typeof Index };
  for (const [name, value] of Object.entries(fakes)) {
    const original = Object.getOwnPropertyDescriptor(Lib, name);
    Object.defineProperty(Lib, name, { value: value ?? undefined, configurable: true });
    undo.push(() => {
      if (original) Object.defineProperty(Lib, name, original);
      else delete (Lib as Record<string, unknown>)[name];
    });
  }
}

const undo: (() => void)[] = [];
afterEach(() => {
  for (const restore of undo.splice(0).reverse()) restore();
});

/** Waits until all requests have their response. */
export function answered() {
  expectFakeTimers();
  return jest.advanceTimersByTimeAsync(0);
}

function expectFakeTimers() {
  if ('clock' in setTimeout) return;
  throw new Error('Call jest.useFakeTimers() first: services keep working after the test.');
}
