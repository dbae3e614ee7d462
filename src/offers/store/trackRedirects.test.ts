import { redirects, type WebPage } from '../../platform/redirects';
import { trackRedirects } from './trackRedirects';

type Page = Partial<WebPage>;

const start = 'https://clicks.example/c?id=7';
const store = 'market://details?id=com.words';

/** Sets the pages that the servers have. The first one is the start. */
function serve(pages: Record<string, Page>) {
  jest.spyOn(redirects, 'load').mockImplementation(async (url) => {
    const page = pages[url];
    if (!page) throw new Error(`There is no page at ${url}`);
    return { status: page.redirect ? 302 : 200, url, redirect: null, text: '', ...page };
  });
}

test.each<[string, Page, string]>([
  ['a header', { redirect: store }, store],
  [
    'a header with an address in its query',
    { redirect: `${store}&referrer=http%3A%2F%2Fclicks.example` },
    `${store}&referrer=http%3A%2F%2Fclicks.example`,
  ],
  ['a delay', { redirect: '5; url=https://next.example/a?to=https://x.example' }, store],
  ['an address on the same server', { redirect: '/next' }, store],
  ['an address over plain HTTP', { redirect: 'http://next.example/http' }, store],
  ['a script in the header', { redirect: 'javascript:go()', text: `<a href="${store}">` }, store],
  [
    'the first of several ways in a page',
    { text: `<a href="https://ads.example"><meta content="0;URL='${store}'">` },
    store,
  ],
  ['a script in the page', { text: `window.location.href = "${store}&amp;x=1"` }, `${store}&x=1`],
  ['a bare link', { text: `go(${store} )` }, store],
  [
    'the store page itself',
    { text: '<title>Words - Apps on Google Play</title> com.words' },
    store,
  ],
  ['a request that followed the redirect by itself', { url: 'https://next.example/page' }, store],
])('finds the store by %s', async (_case, page, end) => {
  const toStore = { redirect: store };
  serve({
    [start]: page,
    'https://next.example/a?to=https://x.example': toStore,
    'https://clicks.example/next': toStore,
    'https://next.example/http': toStore,
  });
  if (page.url) page.text = `<a href="${store}">`;
  const track = await trackRedirects(start, 'com.words');
  expect(track).toMatchObject({ isStore: true, hasFailed: false, url: end });
  expect(track.redirects[0]).toBe(start);
  expect(track.redirects.at(-1)).toBe(end);
});

test.each<[string, string, Page, boolean]>([
  ['a page that is gone', start, { status: 404, text: `<a href="${store}">` }, true],
  ['a server that never responds', 'https://silent.example', {}, true],
  ['a link with unfilled placeholders', `${start}&click=[clickid]`, {}, true],
  ['a page that only names the store', start, { text: 'play.google.com' }, false],
  ['a fake store address', start, { redirect: 'evil://x?play.google.com' }, false],
])('ends without a store at %s', async (_case, address, page, hasFailed) => {
  serve({ [start]: page });
  expect(await trackRedirects(address, 'com.words')).toMatchObject({ isStore: false, hasFailed });
});

test('an endless chain of redirects ends after 50 addresses', async () => {
  jest.spyOn(redirects, 'load').mockImplementation(async (url) => {
    return { status: 302, url, redirect: `${url}+`, text: '' };
  });
  const track = await trackRedirects(start, 'com.words');
  expect(track.redirects).toHaveLength(50);
  expect(track.isStore).toBe(false);
});

test('no page can block the app', async () => {
  const begun = performance.now();
  for (const text of ['<title>', '<a ']) {
    serve({ [start]: { text: text.repeat(30_000) } });
    expect(await trackRedirects(start, 'com.words')).toMatchObject({ isStore: false });
  }
  expect(performance.now() - begun).toBeLessThan(1000);
});
