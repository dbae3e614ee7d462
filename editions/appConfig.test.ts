/*
 * These tests build the Expo config from an edition whose local-server switches are set by hand,
 * and check what the plugins get. pluginsFor reads the real edition, changes it, leaves it in
 * mockEdition and then calls the config, which gets that object from the mocked readEdition. So
 * mockEdition has to be set before each call of the config.
 */
import { locationAds } from '../src/platform/locationAds';
import type { Edition } from './readEdition';

const { readEdition } = jest.requireActual<typeof import('./readEdition')>('./readEdition');
/**
 * The mock below reads this at each call, not when it is set up. Jest lets a hoisted mock factory
 * use an outer variable only if its name begins with "mock".
 */
let mockEdition: Edition;
jest.mock('./readEdition', () => ({ readEdition: () => mockEdition }));
jest.mock('tsx/cjs', () => ({}));

test.each([
  ['local servers', 'http://192.168.1.20:8080', true, true],
  ['real servers', 'https://www.rewards.example', false, false],
])(
  'only a build for local servers lets the phone talk in plain HTTP: %s',
  (_, host, isLocal, expected) => {
    // The plugins serve as entries of a map, so each has to be a pair of name and options. A plain
    // string among them would make the Map constructor throw.
    expect(new Map(pluginsFor(host, isLocal)).get('expo-build-properties')).toMatchObject({
      android: { usesCleartextTraffic: expected },
    });
  },
);

test('a build for real servers stops if an address still leads to the local ones', () => {
  expect(() => pluginsFor('http://localhost:8080', false)).toThrow(/https.*: .*content_host/);
});

test('a build with the ad network may ask for the location in the background', () => {
  jest.replaceProperty(locationAds, 'isIncluded', true);
  expect(new Map(pluginsFor('http://localhost:8080', true)).get('expo-location')).toMatchObject({
    isAndroidBackgroundLocationEnabled: true,
  });
});

function pluginsFor(host: string, isLocal: boolean) {
  const { build, ...rest } = readEdition('gleam-play', host);
  // Each switch with this prefix is found by name, so a new one in the edition is covered without
  // a change here.
  const flags = Object.keys(build).filter((name) => name.startsWith('use_local_'));
  mockEdition = {
    ...rest,
    build: {
      ...build,
      ...Object.fromEntries(flags.map((flag) => [flag, isLocal])),
      local_remotes: { sevrin: { api: 'http://localhost:8080' } },
    },
  };
  return require('../app.config')({ config: {} }).plugins;
}
