import { Lib } from '../../lib/Lib';
import type { ContentItem } from './Content';

/** Shows another screen of the app among the content. */
export const CustomComponent = ({ content }: { content: ContentItem }) =>
  Lib.RouteRegistry.renderRoute({ name: String(content.config?.route) });
