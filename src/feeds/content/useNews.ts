import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import type { ContentItem } from './Content';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    news: ContentItem[];
  }
}

/** The latest news that have a picture; no list before they have come. */
export function useNews(count: number) {
  const list = useServerData(['news'], () => Lib.Content.page({ feed_config: '3.1' }));
  const news = list.data?.filter(isPictured).slice(0, count);
  return { list, news, hasNone: list.hasFailed || news?.length === 0 };
}

const isPictured = ({ template, image }: ContentItem) => template === 'news' && Boolean(image);

/** What the whole feed shows when a tile of news leads to it. */
export const newsFeed = [
  'news',
  'roster_carousel',
  'schedule_carousel',
  'orbexa_carosel',
  'feed_player',
  'team_leaders_widget',
  'standings_season',
];
