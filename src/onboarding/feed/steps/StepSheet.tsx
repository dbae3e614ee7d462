import { StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { Image } from '../../../ui/Image';
import { Text } from '../../../ui/Text';
import type { FeedStep } from './FeedStep';

interface Props {
  step: FeedStep;
  /** The last sentence, below the details. */
  note?: string;
}

/** Describes one step on a white card. */
export const StepSheet = ({ step: { title, description, image, details }, note }: Props) => (
  <View style={styles.sheet}>
    {image && <Image source={{ uri: image }} resizeMode="contain" style={styles.image} />}
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.description}>{description}</Text>
    {details && <Text style={[styles.details, note && styles.divided]}>{details}</Text>}
    {note && <Text style={[styles.details, styles.divided]}>{note}</Text>}
  </View>
);
StepSheet.isFramed = true;

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    paddingVertical: 25,
    paddingHorizontal: 30,
    backgroundColor: Colors.offWhite,
  },
  image: { width: 100, height: 100, marginBottom: 10 },
  title: {
    color: Colors.green3,
    fontSize: 28,
    lineHeight: 34,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  description: { marginTop: 5, color: 'black', fontSize: 18, lineHeight: 24, textAlign: 'center' },
  details: { marginTop: 15, color: Colors.gray6, lineHeight: 20, textAlign: 'center' },
  divided: {
    alignSelf: 'stretch',
    paddingTop: 15,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lightGray,
  },
});
