import { act, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Trigger } from '../../lib/Trigger';
import { Article } from './Article';

const sentences = Array.from({ length: 11 }, (_, index) => `${index} ${'word '.repeat(10)}end.`);

beforeEach(() => {
  jest.useFakeTimers();
});

test.each([
  ['paragraphs', 'one\ntwo\nthree\nfour\nlast', ['one\n\ntwo', 'three\n\nfour']],
  ['a short text', 'one\ntwo', ['one\n\ntwo']],
  [
    'one long paragraph',
    sentences.join(' '),
    [sentences.slice(0, 8).join(' '), sentences.slice(8, 10).join(' ')],
  ],
])('lays out %s', async (_what, description, blocks) => {
  await showScreen(<Article title="News" description={description} />);
  for (const block of blocks) screen.getByText(block);
  expect(screen.queryByText(/last|undefined/)).toBeNull();
});

test('an article that did not load is requested again at the next return', async () => {
  servers.answer('GET /content/show/7.json', { error: 'Later' });
  await showScreen(<Article id={7} />);
  await act(answered);
  screen.getByText('The article did not load.');

  servers.answer('GET /content/show/7.json', { id: 7, title: 'Late winner', description: 'Yes.' });
  await act(async () => Trigger.fire('App.resume'));
  await act(answered);
  screen.getByText('Late winner');
});

test('without an ID, the latest agency article is shown, or else the latest news', async () => {
  const item = { template: 'news', image: 'https://a.example/1.jpg', description: 'Text' };
  servers.answer('GET /content.json', [
    { ...item, id: 1, source: 'ap_articles', image: null, title: 'No picture' },
    { ...item, id: 2, source: 'news', title: 'News' },
    { ...item, id: 3, source: 'ap_articles', title: 'Of the wire' },
  ]);
  await showScreen(<Article />);
  await act(answered);
  screen.getByText('Of the wire');
});
