import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { webAddressOf } from '../../rewards/openWebLink';
import { Dimensions } from '../../ui/Dimensions';
import { HTMLView } from '../../ui/HTMLView';
import { Ion } from '../../ui/icons/Ion';
import { Text } from '../../ui/Text';
import type { ContentItem } from './Content';
import { FeedImage } from './FeedImage';

interface Props {
  content: ContentItem;
  /** By default, the picture keeps its aspect ratio. */
  imageHeight?: number;
  width?: number;
}

/** The card of an article or a post. */
export function BaseContent({ content, imageHeight, width = Dimensions.SCREEN_WIDTH - 20 }: Props) {
  const { template, title, image, image_aspect_ratio, html } = content;
  const height = imageHeight ?? width * (image_aspect_ratio || 1);
  return (
    <Pressable
      role="link"
      testID="Base Content Tile"
      onPress={() => open(content)}
      style={[styles.card, { width }]}
    >
      <FeedImage
        source={image}
        width={width}
        height={Math.min(height, Dimensions.SCREEN_HEIGHT * 0.6)}
        carrot
      />
      {template === 'news' ? (
        <View style={styles.text}>
          <Text numberOfLines={3} style={styles.title}>
            {title}
          </Text>
          <View style={styles.more}>
            <Ion name="ios-book" size={16} color={Colors.gray6} />
            <Text style={styles.moreText}>Read More</Text>
          </View>
        </View>
      ) : (
        <HTMLView
          value={html}
          onLinkPress={openLink}
          textStyle={styles.post}
          style={[styles.text, styles.narrow]}
          testID={`${capitalized(content.source ?? '')} Content Item`}
        />
      )}
    </Pressable>
  );
}

// Longer texts open in the app, shorter ones open their web page.
const longestTeaser = 500;

function open(item: ContentItem) {
  Lib.Event.track('article_read');
  const { description, link, title } = item;
  if (description && description.length > longestTeaser) Lib.Router.goto('article', { ...item });
  else if (link) Lib.Router.goto('webview', { url: link, title });
}

function openLink(link: string) {
  const url = webAddressOf(link);
  if (url) Lib.Router.goto('webview', { url });
}

const capitalized = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    alignSelf: 'center',
    overflow: 'hidden',
    borderRadius: 10,
    backgroundColor: Colors.offWhite,
  },
  text: { flexGrow: 1, justifyContent: 'space-between', gap: 12, padding: 16 },
  title: { fontSize: 18, lineHeight: 24, fontWeight: 'bold' },
  more: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  moreText: { color: Colors.gray6, fontSize: 13, fontWeight: 'bold' },
  narrow: { width: Dimensions.SCREEN_WIDTH * 0.69 },
  post: { fontSize: 16, lineHeight: 23 },
});
