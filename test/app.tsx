import { readEdition } from '../editions/readEdition';
import type { MemberRecord } from '../src/lib/records/memberRecords';
import { servers } from './servers';

/*
 * The whole app on the phone of the unit tests, for what only shows when everything plays together:
 *
 *   const { screen, press, wait } = await startApp({ ...anna, points: 20 });
 *   await press('Back');
 *
 * Each test loads all modules anew: `require` those whose answers it changes.
 */

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

/** A member who has been through the setup. */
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
  // A phone and servers that fail are much to warn about.
  jest.spyOn(console, 'warn').mockReturnValue();
  kit = require('@testing-library/react-native/pure');
});
afterEach(() => kit.cleanup());

/** Opens the app of an edition; its servers know the member. */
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

/** In small steps: what a step asks of the screen is drawn at its end. */
async function wait(seconds: number) {
  for (let steps = seconds * 4; steps > 0; steps--) {
    await kit.act(() => jest.advanceTimersByTimeAsync(250));
  }
}

/** Lets a service do something, and waits for what comes of it. */
async function run(action: () => void) {
  kit.act(() => {
    action();
  });
  await wait(1);
}

/** Presses what bears this label or text. */
const press = (name: string) =>
  run(() => kit.fireEvent.press(kit.screen.queryByLabelText(name) ?? kit.screen.getByText(name)));
