import type { SimulatedPhone } from './simulatedPhone';

test('the app is in the background while the phone or the browser shows something else', () => {
  let phoneShows: Parameters<SimulatedPhone['onAppState']>[0] = () => {};
  let browserChanged = () => {};
  const page = {
    hidden: false,
    addEventListener: (_name: string, listener: () => void) => {
      browserChanged = listener;
    },
  };
  const phone = {
    onAppState: (listener: typeof phoneShows) => {
      phoneShows = listener;
    },
  };
  Object.assign(globalThis, { document: page, phone });

  const { appState } = require('./appState.web') as typeof import('./appState.web');
  const states: string[] = [];
  appState.onChange((state) => states.push(state));

  phoneShows('background');
  page.hidden = true;
  browserChanged();
  phoneShows('active');
  expect(states).toEqual(['background']);
  page.hidden = false;
  browserChanged();
  expect(states).toEqual(['background', 'active']);
});
