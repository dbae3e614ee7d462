import { render, screen } from '@testing-library/react-native';
import type * as webPage from './webPage';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
const { WebPage } = jest.requireActual<typeof webPage>('./webPage');

function open(address: string) {
  const onOtherLink = jest.fn();
  render(<WebPage address={address} hasScripts onOtherLink={onOtherLink} />);
  return { onOtherLink, view: screen.UNSAFE_getByType('WebView' as never).props };
}

test.each([
  ['http://news.example/1?a=b', 'https://news.example/1?a=b'],
  ['http://news.example', 'https://news.example'],
  ['http://10.0.2.2:8099/articles/1', 'http://10.0.2.2:8099/articles/1'],
])('%s is opened as %s', (address, opened) => {
  expect(open(address).view.source).toEqual({ uri: opened });
});

test.each([
  ['a link of the web', { url: 'https://a.example' }, true, false],
  ['a link to the store', { url: 'market://details?id=a' }, false, true],
  ['an advertisement in a frame', { url: 'itms-apps://a', isTopFrame: false }, true, false],
  ['a frame with data of its own', { url: 'blob:https://a/1', isTopFrame: false }, true, false],
])('%s', (_what, request, staysInPage, leavesIt) => {
  const { view, onOtherLink } = open('https://a.example');
  expect(view.onShouldStartLoadWithRequest(request)).toBe(staysInPage);
  expect(onOtherLink).toHaveBeenCalledTimes(leavesIt ? 1 : 0);
});
