import { readEdition } from '../editions/readEdition';
import type { MemberRecord } from '../src/lib/records/memberRecords';
import { servers } from './servers';

/*
 * The whole app on the fake phone of the unit tests, to test how its parts work together:
 *
 *   const { screen, press, wait } = await startApp({ ...anna, points: 20 });
 *   await press('Back');
 *
 * Each test loads all modules again, so `require` those that it changes.
 */

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

/** A member who has finished the setup. */
export const anna: MemberRecord = {
  id: 1,
  player_id: 11,
  guid: 'anna',
  points: 61_250,
  redemption_count: 1,
  gender: 'female',
  birth_year: 1990,
  features: [],
  feature_flags: [{ name: 'home_feed', value: 'feed7' }],
};

let kit: typeof import('@testing-library/react-native/pure');

beforeEach(() => {
  jest.resetModules();
  jest.useFakeTimers();
  // Failures of the phone and the servers cause many warnings.
  jest.spyOn(console, 'warn').mockReturnValue();
  kit = require('@testing-library/react-native/pure');
});
afterEach(() => kit.cleanup());

/** Starts the app of an edition, signed in as this member. */
export async function startApp(member = anna, edition = 'gleam-play') {
  servers.answer(`GET /programs/${edition}/config/runtime.json`, { features: {} });
  servers.answer('POST /api/v3/login/adid', member);
  servers.answer('GET /api/v2/member/attributes.json', member);

  require('../src/app/provideServices');
  const { Lib } = require('../src/lib/Lib') as typeof import('../src/lib/Lib');
  const { ConfigManager } =
    require('../src/platform/configManager') as typeof import('../src/platform/configManager');
  const { App } = require('../src/app/App') as typeof import('../src/app/App');
  jest.spyOn(ConfigManager, 'load').mockReturnValue(JSON.stringify(readEdition(edition)));
  kit.render(<App />);
  await wait(2);
  return { Lib, screen: kit.screen, wait, run, press };
}

/** Lets time pass in small steps, as React only renders at the end of each step. */
async function wait(seconds: number) {
  for (let steps = seconds * 4; steps > 0; steps--) {
    await kit.act(() => jest.advanceTimersByTimeAsync(250));
  }
}

/** Runs an action, and waits for its effects. */
async function run(action: () => void) {
  kit.act(() => {
    action();
  });
  await wait(1);
}

/** Presses the element with this label or text. */
const press = (name: string) =>
  run(() => kit.fireEvent.press(kit.screen.queryByLabelText(name) ?? kit.screen.getByText(name)));
