import { servers } from '../../../test/servers';
import { type Services, startServices } from '../../../test/services';

let Lib: Services['Lib'];
let handles: Services['handles'];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib, handles } = startServices());
  jest.spyOn(Lib.Build, 'version').mockReturnValue('3.26.1');
});

test('a feature is enabled from its minimum version', () => {
  expect(() => Lib.Feature.enabled('chat')).toThrow('Feature cannot be used before Config.load');

  Lib.Config.init();
  Lib.Config.cache({
    features: { chat: 1, music: { enabled: true, version: '9.0.0' }, video: { enabled: false } },
    mobile_app: { min_version: '3.30.0', current_version: '3.26.1' },
  });
  jest.spyOn(Lib.Config, 'ready').mockReturnValue(true);

  expect(Lib.Feature.enabled('chat')).toBe(true);
  expect(Lib.Feature.enabled('chat', '3.27.0')).toBe(false);
  expect(Lib.Feature.enabled('music')).toBe(true);
  expect(Lib.Feature.enabled('video')).toBe(false);
  expect(Lib.Feature.enabled('unheard of')).toBe(false);

  expect(Lib.AppVersionHelper.isBelowMinVersion()).toBe(true);
  Lib.Config.cache({ mobile_app: { min_version: '3.0.0' } });
  expect(Lib.AppVersionHelper.isBelowMinVersion()).toBe(true);
});

test.each([
  ['team_room', 'gleam-play', undefined, false],
  ['team_room', 'harbor-city-hockey', 7, true],
  ['team_room', 'gridiron-universal', undefined, true],
  ['trivia', 'gleam-play', undefined, false],
  ['trivia', 'track-perks', undefined, true],
  ['rosters', 'track-perks', 7, false],
  ['onboarding_giftcard', 'gleam-play', undefined, true],
] as const)('%s in the edition %s (team %s): %s', (feature, slug, sports_team_id, expected) => {
  Lib.Program.current = { slug, sports_team_id };
  expect(Lib.Feature.isAvailable(feature)).toBe(expected);
});

describe('an iPhone release', () => {
  beforeEach(() => {
    jest.spyOn(Lib.Build, 'isIOS').mockReturnValue(true);
  });

  test.each([
    ['the store offers it', { results: [{ version: '3.26.1' }] }, 200, false],
    ['the store has an older one', { results: [{ version: '3.25.0' }] }, 200, true],
    ['the store lacks the app', { results: [] }, 200, true],
    ['the server fails', { error: 'Internal Server Error' }, 500, true],
  ])('when %s', async (_case, body, status, expected) => {
    servers.answer('GET /programs//itunes_data.json', body, status);
    await Lib.Feature.checkIOSLive();
    expect(Lib.Feature.iosPrerelease()).toBe(expected);
  });

  test('found in the store is still known to be there at the next start', async () => {
    const answer = { results: [{ version: '3.26.1' }] };
    servers.answer('GET /programs//itunes_data.json', answer);
    await Lib.Feature.checkIOSLive();
    servers.silence('GET /programs//itunes_data.json');
    for (const [version, isHeldBack] of [
      ['3.26.1', false],
      ['3.27.0', true],
    ] as const) {
      ({ Lib } = startServices());
      jest.spyOn(Lib.Build, 'isIOS').mockReturnValue(true);
      jest.spyOn(Lib.Build, 'version').mockReturnValue(version);
      await Lib.Feature.checkIOSLive();
      expect([version, Lib.Feature.iosPrerelease()]).toEqual([version, isHeldBack]);
    }
  });

  test('is never restricted for developers, unless they choose it', () => {
    jest.spyOn(Lib.Member, 'isDeveloper').mockReturnValue(true);
    expect(Lib.Feature.iosPrerelease()).toBe(false);
    handles.prereleaseMode = true;
    expect(Lib.Feature.iosPrerelease()).toBe(true);
  });
});
