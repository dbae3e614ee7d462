import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import type { ContentItem } from './Content';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    news: ContentItem[];
  }
}

/** The latest articles with a picture. Until they have loaded, `news` is undefined. */
export function useNews(count: number) {
  const list = useServerData(['news'], () => Lib.Content.page({ feed_config: '3.1' }));
  const news = list.data?.filter(isPictured).slice(0, count);
  return { list, news, hasNone: list.hasFailed || news?.length === 0 };
}

const isPictured = ({ template, image }: ContentItem) => template === 'news' && Boolean(image);

/** The templates that the news feed shows by default. */
export const newsFeed = [
  'news',
  'roster_carousel',
  'schedule_carousel',
  'orbexa_carosel',
  'feed_player',
  'team_leaders_widget',
  'standings_season',
];
