import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Text } from '../../ui/Text';
import { PromoSlide } from './PromoSlide';
import type { PromoEntry } from './promos';

/** A slide with a member's opinion of the app. */
export const TestimonialPromo = ({ entry }: { entry: PromoEntry }) => (
  <PromoSlide subtitle="TESTIMONIAL">
    <Text style={styles.mark}>“</Text>
    <Text numberOfLines={5} style={styles.quote}>
      {entry.comment}
    </Text>
    <Text style={[styles.mark, styles.end]}>”</Text>
    <Text style={styles.name}>{`— ${entry.name || 'Anonymous'}`}</Text>
  </PromoSlide>
);

const styles = StyleSheet.create({
  mark: { height: 24, color: Colors.gray3, fontSize: 48, lineHeight: 52 },
  end: { alignSelf: 'flex-end' },
  quote: { marginHorizontal: 20, fontSize: 16, lineHeight: 21 },
  name: { marginLeft: 20, fontSize: 16, fontStyle: 'italic' },
});
