import { render } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { Lib } from '../../lib/Lib';
import { BaseContent } from './BaseContent';

const link = 'https://news.example/1';
const html = (address: string) => ({
  template: 'twitter_post',
  html: `<a href="${address}">Go</a>`,
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Lib.Event, 'track').mockReturnValue();
});

test.each([
  ['a teaser', { description: 'a'.repeat(500), link }, ['webview', { url: link, title: 'Go' }]],
  [
    'an article',
    { description: 'a'.repeat(501), link },
    ['article', expect.objectContaining({ link })],
  ],
  ['neither', { description: 'Short' }, undefined],
  ['a link without its colon', html('http//a.example'), ['webview', { url: 'http://a.example' }]],
  ['a link without a scheme', html('a.example/x'), ['webview', { url: 'http://a.example/x' }]],
  ['a link that was cut short', html('https://a.exa…'), undefined],
])('a press on %s', async (_what, fields, opened) => {
  const goto = jest.spyOn(Lib.Router, 'goto').mockReset();
  render(<BaseContent content={{ template: 'news', title: 'Go', ...fields }} />);
  await press('Go');
  expect(goto.mock.calls[0]).toEqual(opened);
});
