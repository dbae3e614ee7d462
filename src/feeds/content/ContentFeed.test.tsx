import { act, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { press } from '../../../test/press';
import { answered } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { ContentFeed } from './ContentFeed';

const news = (id: number) => ({ id, template: 'news', title: `Article ${id}` });
const post = { id: 9, template: 'twitter_post', html: 'A post' };

async function open(pages: object[][], feed = <ContentFeed />) {
  const page = jest
    .spyOn(Lib.Content, 'page')
    .mockImplementation(async (params) => pages[(params?.page ?? 1) - 1] ?? []);
  await showScreen(feed);
  await act(answered);
  return page;
}

beforeEach(() => {
  jest.useFakeTimers();
  // The end of the list is in view.
  const { measureInWindow } = View.prototype;
  jest.mocked(measureInWindow).mockImplementation((tell) => tell(0, 100, 360, 1));
});

test('loads the next page if all items of a page are hidden', async () => {
  await open([[news(1)], [news(2)], [post]], <ContentFeed include={['twitter_post']} />);
  await act(answered);
  await act(answered);
  screen.getByText('A post');
  expect(screen.queryByText('Article 1')).toBeNull();
});

test('shows an article once if it has moved to the next page', async () => {
  await open([
    [news(1), news(2)],
    [news(2), news(3)],
  ]);
  await act(answered);
  screen.getByText('Article 3');
  expect(screen.getAllByText(/Article/)).toHaveLength(3);
});

test('a feed that did not load says so, and is requested again', async () => {
  const page = jest.spyOn(Lib.Content, 'page').mockResolvedValue(undefined);
  await showScreen(<ContentFeed />);
  await act(answered);
  screen.getByText('The news did not load.');
  page.mockImplementation(async (params) => (params?.page === 1 ? [news(1)] : []));
  await press('Try Again');
  screen.getByText('Article 1');
});

test('loading stops if the server keeps repeating the last page', async () => {
  const page = jest
    .spyOn(Lib.Content, 'page')
    .mockReset()
    .mockResolvedValue([news(1)]);
  await showScreen(<ContentFeed include={['twitter_post']} />);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(page.mock.calls.length).toBe(2);
});

test.each([
  ['a new member', 4, undefined, true],
  ['other members', 5, undefined, false],
  ['a member without a session', undefined, undefined, false],
  ['a feed that excludes nothing', 5, [], true],
])('has the schedule for %s', async (_who, number, exclude, isThere) => {
  jest.spyOn(Lib.Member, 'session').mockReturnValue({ number });
  const renderTemplate = jest.spyOn(Lib.RouteRegistry, 'renderTemplate');
  const schedule = { id: 1, template: 'schedule_carousel' };
  await open([[schedule]], <ContentFeed exclude={exclude} />);
  expect(renderTemplate.mock.calls.some(([item]) => item === schedule)).toBe(isThere);
});
