import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { ContentItem } from '../feeds/content/Content';
import { FeedImage } from '../feeds/content/FeedImage';
import { Lib } from '../lib/Lib';
import { Button } from '../ui/Button';
import { Dimensions } from '../ui/Dimensions';
import { HTMLView } from '../ui/HTMLView';
import { Text } from '../ui/Text';

interface CustomConfig {
  title?: string;
  subtitle?: string;
  /** Text as HTML. */
  body?: string;
  image?: string;
  call_to_action?: string;
  /** Route that a press opens, optionally with a query. */
  link?: string;
}

/** Card of the content feed whose texts, picture and link all come from the server. */
export function Custom({ content }: { content: ContentItem }) {
  const { title, subtitle, body, image, call_to_action, link }: CustomConfig = content.config ?? {};
  const hasText = title || subtitle || body;
  if (Lib.Feature.iosPrerelease() || !(hasText || image)) return <View />;
  const open = () => Lib.Router.follow(link);
  return (
    <View style={styles.card}>
      {image && (
        <TouchableOpacity accessibilityRole="button" activeOpacity={0.3} onPress={open}>
          <FeedImage
            source={image}
            width={Dimensions.SCREEN_WIDTH}
            height={Dimensions.SCREEN_WIDTH / 2}
          />
        </TouchableOpacity>
      )}
      {(hasText || call_to_action) && (
        <View style={[styles.texts, hasText && styles.apart]}>
          {title && <Text style={styles.title}>{title}</Text>}
          {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
          {body && (
            <HTMLView
              value={body}
              onLinkPress={() => {}}
              style={styles.body}
              textStyle={styles.html}
            />
          )}
          {call_to_action && <Button buttonType="primary" text={call_to_action} onPress={open} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: Dimensions.SCREEN_WIDTH,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: '#eee',
    backgroundColor: 'white',
  },
  texts: { paddingHorizontal: 20, paddingBottom: 20 },
  apart: { paddingTop: 20 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: 'bold' },
  subtitle: { marginTop: 1, fontSize: 16, lineHeight: 22 },
  body: { marginTop: 10, paddingTop: 10, borderTopWidth: 1, borderColor: '#eee' },
  html: { color: 'black', fontSize: 14, lineHeight: 20 },
});
