import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import type { ContentItem } from './Content';
import { FeedImage } from './FeedImage';
import { LoadingPage } from './LoadingPage';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    article: ContentItem;
  }
}

interface Props extends ContentItem {
  /** The item of the news feed, if the article is part of it. */
  content?: ContentItem;
}

/** Shows the given article, or the one with the given ID, or the latest one. */
export function Article({ content, ...fields }: Props) {
  const given = content ?? fields;
  const loaded = useServerData(
    ['article', given.id],
    () => (given.id ? Lib.Content.article(given.id) : loadLatest()),
    { enabled: !given.description, refreshOnReturn: false },
  );
  const article = given.description ? given : loaded.data;
  if (!article) return <LoadingPage page={loaded} what="The article" />;

  const { title, image } = article;
  const [lead, body] = cut(article.description ?? '');
  return (
    <ScrollView testID="NewsArticle" style={styles.page} contentContainerStyle={styles.content}>
      {image ? (
        <FeedImage
          source={image}
          width={Dimensions.SCREEN_WIDTH}
          height={Dimensions.SCREEN_WIDTH * (Number(article.image_aspect_ratio) || 1)}
          carrot
        />
      ) : (
        <View style={styles.gap} />
      )}
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.byline}>{bylineOf(article)}</Text>
      <Text style={styles.text}>{lead}</Text>
      {body !== '' && <Text style={styles.text}>{body}</Text>}
    </ScrollView>
  );
}

function bylineOf({ domain, author }: ContentItem) {
  if (!author) return domain;
  return domain ? `${domain} by ${author}` : `By ${author}`;
}

async function loadLatest() {
  const items = await Lib.Content.page();
  const latestOf = (source: string) => items?.find((item) => item.image && item.source === source);
  return latestOf('ap_articles') ?? latestOf('news');
}

const longestTeaser = 500;

/** Splits a text into the lead and the rest. The last paragraph, an ad of the publisher, is left out. */
function cut(text: string): [lead: string, body: string] {
  const paragraphs = text.split(/\s*\n\s*/);
  const isOneBlock = paragraphs.length < 3 && text.length > longestTeaser;
  const [pieces, count, glue] = isOneBlock
    ? [text.split(/(?<=\.) /), 8, ' ']
    : [paragraphs, 2, '\n\n'];
  return [pieces.slice(0, count).join(glue), pieces.slice(count, -1).join(glue)];
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.offWhite },
  content: { paddingBottom: 60 },
  gap: { height: 30 },
  title: {
    marginTop: 20,
    marginHorizontal: 20,
    fontSize: 27,
    lineHeight: 33,
    fontWeight: 'bold',
  },
  byline: { marginTop: 10, marginHorizontal: 20, color: Colors.gray6, fontSize: 13 },
  text: { marginTop: 27, marginHorizontal: 20, fontSize: 17, lineHeight: 27 },
});
