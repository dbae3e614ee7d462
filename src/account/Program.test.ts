import { servers } from '../../test/servers';
import { answered, type Services, startServices } from '../../test/services';

let Lib: Services['Lib'];
let Assets: typeof import('./Assets')['Assets'];
let Colors: typeof import('./Colors')['Colors'];
let Theme: typeof import('./Theme')['Theme'];

const start = (slug: string, build: Record<string, unknown> = {}) => {
  jest.useFakeTimers();
  ({ Lib } = startServices({
    program_id: slug,
    content_host: 'https://content.example',
    ...build,
  }));
  ({ Assets } = require('./Assets'));
  ({ Colors } = require('./Colors'));
  ({ Theme } = require('./Theme'));
  Lib.Program.init();
};
const team = (slug: string, sport_name: string) => ({ sports_team: { slug, sport_name } });

test.each([
  ['harbor-city-hockey', '#072959, #FFFFFF', ['#072959', '#000000']],
  ['harbor-city-hockey', '#072959', ['#072959', '#000000']],
  ['harbor-city-hockey', undefined, ['#2196F3', '#000000']],
  ['track-perks', '#072959,#40929f', ['#c33638', '#fed563', '#127bc0']],
])('%s with the colours %s', (slug, colors, list) => {
  start(slug, { colors });
  expect(Lib.Program.colors()).toEqual(list);
  expect(Lib.Program.colors(2)).toBe(list[1]);
  expect(Lib.Program.colors(4)).toBe('#000000');
});

test('a failed response does not replace the edition', async () => {
  servers.answer('GET /gleam-play.json', {
    slug: 'gleam-play',
    android_app_link: 'https://store.example/app',
  });
  start('gleam-play');
  await answered();
  servers.answer('GET /gleam-play.json', { error: 'Internal Server Error' }, 500);
  await Lib.Program.load();
  expect(Lib.Program.app_store_url()).toBe('https://store.example/app');
});

test('the store opens even if the edition did not load at the start', async () => {
  start('gleam-play');
  await answered();
  const open = jest.spyOn(Lib.LinkingHelper, 'open').mockResolvedValue(true);
  await Lib.AppVersionHelper.sendToUpdate();
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(1);

  const page = 'https://store.example/app';
  servers.answer('GET /gleam-play.json', { slug: 'gleam-play', android_app_link: page });
  await Lib.AppVersionHelper.sendToUpdate();
  expect(open.mock.calls).toEqual([[page]]);
});

test('a universal edition shows the pictures of the chosen team', () => {
  start('gridiron-universal', {
    team_edition_slugs: { 'nfl-new-york-jets': 'new-york-green-football' },
  });
  const image = (sports_team: string) => {
    Lib.Member.current.sports_team = sports_team;
    return Lib.Program.s3_image('sticker-env', 'png');
  };
  const folder = 'https://content.example/downloads/mobile-app/program/sticker-env';
  expect(image('nfl-green-bay-packers')).toBe(`${folder}/green-bay-football.png`);
  expect(image('nfl-new-york-jets')).toBe(`${folder}/new-york-green-football.png`);
  expect(image('nba-boston-celtics')).toBe(`${folder}/.png`);
});

test('the legal pages of a themed edition use its own name', () => {
  const names = {
    legal_names: {
      companies: ['Maker Inc.', 'Maker'],
      products: ['Rewards'],
      domains: ['a.example'],
    },
    program_domains: { 'track-perks': 'track.example' },
  };
  const page =
    '<p style="padding:100px 100px 40px 80px">Rewards by Maker Inc., Maker, a.example</p>';
  const padding = 'padding:20px 10px 40px 10px';

  start('track-perks', names);
  expect(Lib.Program.textReplace(page)).toBe(
    `<p style="${padding}">Track Perks by Track Perks, Track Perks, track.example</p>`,
  );
  start('gleam-play', names);
  expect(Lib.Program.textReplace(page)).toBe(
    `<p style="${padding}">Rewards by Maker Inc., Maker, a.example</p>`,
  );
});

describe('colours and pictures', () => {
  test.each([
    ['a team', 'harbor-city-hockey', 'NHL Hockey', 'teal', '#072959', 'hockey-splash'],
    ['a theme', 'gleam-play', undefined, 'gpGreenLight', '#005110', 'gleam-play-splash2'],
    ['anything else', 'tilestack', undefined, 'blue', '#5e7880', 'default'],
  ])('of an edition around %s', (_kind, slug, sport, buttonType, background, picture) => {
    start(slug, sport ? team('nhl-seattle-kraken', sport) : {});
    expect(Colors.programButtonType()).toBe(buttonType);
    expect(Colors.background()).toBe(background);
    expect(Assets.background()).toMatch(new RegExp(`/program/background/${picture}.png$`));
  });

  test.each([
    ['#828282', 0.5, '#c3c3c3'],
    ['#ddd', -1, '#000000'],
    ['#FFFFFF', 1, '#ffffff'],
    ['blue', -0.2, 'blue'],
  ])('%s with the luminance %d', (color, luminance, changed) => {
    start('gleam-play');
    expect(Colors.transformByLuminence(color, luminance)).toBe(changed);
  });

  test('the white theme is for members of one edition', () => {
    start('gleam-play');
    expect(Theme.isDefault()).toBe(true);
    Lib.Member.current.feature_flags = [
      { name: 'home_feed', value: 'feed8' },
      { name: 'onboarding_sub_feed', value: '10' },
    ];
    expect(Theme.set()).toBe('white');
    expect(Theme.text()).toBe(Colors.gray);
    // The next start begins with this theme.
    Theme.setTheme = '';
    expect(Theme.isDefault()).toBe(false);
    Lib.Program.current.slug = 'track-perks';
    expect(Theme.set()).toBe('program_default');
    expect(Theme.text()).toBe(Colors.offWhite);
  });
});
