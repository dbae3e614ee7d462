import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { pathSegment } from '../../lib/server/pathSegment';
import { listOf, recordWith } from '../../lib/server/response';

/** Something to read, or a part of the app that stands among the news. */
export interface ContentItem {
  id?: number | string;
  /** The route that draws it. */
  template?: string;
  /** "news" and "ap_articles" are articles, "twitter" and "instagram" posts. */
  source?: string | null;
  title?: string | null;
  /** Paragraphs, with line breaks between them. */
  description?: string | null;
  /** The page that it comes from. */
  link?: string | null;
  image?: string | null;
  /** Height by width. */
  image_aspect_ratio?: number | null;
  /** The text of a post. */
  html?: string | null;
  domain?: string | null;
  author?: string | null;
  /** What some templates want to know, each for itself. */
  config?: Record<string, unknown> | null;
}

interface PageParams {
  page?: number;
  /** What this app can show: the servers leave out what came later. */
  feed_config?: string;
  [param: string]: unknown;
}

/** What the servers have to read. */
export const Content = {
  /** A page, shaped by how often and how long the member has been here. */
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
    return recordWith(await Lib.Remote.get<ContentItem>(path), 'title');
  },
};
