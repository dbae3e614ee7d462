import { anna, startApp } from '../../../test/app';
import type { Services } from '../../../test/services';

const link = 'gleamplay://content?id=7';

/** Starts the app by a link that the phone reports after some seconds. */
function startWith(link: string, seconds: number) {
  const { links } = require('../../platform/links') as typeof import('../../platform/links');
  const answer = new Promise<string>((resolve) => setTimeout(resolve, seconds * 1000, link));
  jest.spyOn(links, 'initial').mockReturnValue(answer);
}

test('a screen takes no presses while another one slides over it', async () => {
  const { Lib, screen, run, press } = await startApp();
  const { fireEvent } =
    require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native');
  await run(() => Lib.Router.goto('more'));
  const besides = screen.getByLabelText('My Redemptions');
  await press('My Points');
  await run(() => fireEvent.press(besides));
  expect(Lib.Router.getNavStack().map(({ name }) => name)).toEqual(['tabs', 'more', 'points']);
});

test.each([0, 1.5])(
  'a link that the phone reports %s s after the start opens above the home screen',
  async (seconds) => {
    startWith('gleamplay://more', seconds);
    const { Lib, wait } = await startApp();
    await wait(1);
    expect(Lib.Router.getNavStack().map(({ name }) => name)).toEqual(['tabs', 'more']);
  },
);

test.each([
  ['opens again if its screen was open', { name: 'content', params: { id: '7' } }, 'content'],
  ['stays closed if its screen was left', { name: 'tabs' }, 'tabs'],
  ['stays closed if another article was open', { name: 'content', params: { id: '8' } }, 'tabs'],
])('after a restart by the app itself, the link of its start %s', async (_case, open, screen) => {
  startWith(link, 0);
  const { Store } = require('../../lib/Store') as typeof import('../../lib/Store');
  Store.set('App.restart', open);
  const { Lib } = await startApp();
  expect(Lib.Router.getCurrentRoute()).toBe(screen);
});

const openings: [string, (services: Services['Lib']) => void][] = [
  ['link', ({ LinkingHelper }) => LinkingHelper.handleOpenURL(link)],
  [
    'campaign link',
    ({ AppsFlyer }) =>
      AppsFlyer.onDataLoaded({
        status: 'success',
        type: 'onAppOpenAttribution',
        data: { link },
      }),
  ],
];
test.each(openings)(
  'a newer %s takes the place of the one that started the app',
  async (_, open) => {
    startWith('gleamplay://more', 4);
    const { Lib, run, wait } = await startApp();
    await run(() => open(Lib));
    await wait(3);
    expect(Lib.Router.getNavStack().map(({ name }) => name)).toEqual(['tabs', 'content']);
  },
);

test('a link that is opened during the setup shows after it', async () => {
  startWith('gleamplay://more', 0);
  const { Lib, run } = await startApp({
    ...anna,
    gender: null,
    feature_flags: [
      { name: 'home_feed', value: 'feed7' },
      { name: 'demographics_question_tile', value: 'visible' },
    ],
  });
  expect(Lib.Router.getNavStack()).toEqual([]);
  const { showOnly } =
    require('../../onboarding/setup/finishStep') as typeof import('../../onboarding/setup/finishStep');
  await run(() => showOnly('Navigator'));
  expect(Lib.Router.getNavStack().map(({ name }) => name)).toEqual(['tabs', 'more']);
});
