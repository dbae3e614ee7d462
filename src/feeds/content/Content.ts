import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { pathSegment } from '../../lib/server/pathSegment';
import { listOf, recordWith } from '../../lib/server/response';

/** An article, a post or a widget in the news feed. */
export interface ContentItem {
  id?: number | string;
  /** The name of the route that renders the item. */
  template?: string;
  /** "news" and "ap_articles" are articles, "twitter" and "instagram" posts. */
  source?: string | null;
  title?: string | null;
  /** The paragraphs, separated by line breaks. */
  description?: string | null;
  /** The address of the original web page. */
  link?: string | null;
  image?: string | null;
  /** The height divided by the width. */
  image_aspect_ratio?: number | null;
  /** The HTML of a post. */
  html?: string | null;
  domain?: string | null;
  author?: string | null;
  /** Settings for certain templates. */
  config?: Record<string, unknown> | null;
}

interface PageParams {
  page?: number;
  /** The version of the feed that this app can render. */
  feed_config?: string;
  [param: string]: unknown;
}

/** Requests articles and other content. */
export const Content = {
  /** A page of the news feed. The server chooses the items by the member's session. */
  async page(params?: PageParams): Promise<ContentItem[] | undefined> {
    const { Build, Member, Remote } = Lib;
    const session = Member.session();
    const response = await Remote.get<ContentItem[]>('/content.json', {
      page: 1,
      per_page: 20,
      feed_config: '3.0',
      build_version: Build.version(),
      ...params,
      session_guid: session.guid,
      session_seconds: Member.session_seconds(),
      session_number: session.number,
      session_daily_number: session.daily_number,
    });
    return listOf(response)?.filter(isRecord);
  },

  async article(id: unknown): Promise<ContentItem | undefined> {
    const path = `/content/show/${pathSegment(id)}.json`;
    return recordWith(await Lib.Remote.get<ContentItem>(path), 'description');
  },
};
