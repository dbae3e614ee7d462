/*
 * Puts an optional picture, an optional heading and a body text into a modal card. The texts pass
 * through textOf first, and the results decide what is drawn: an empty one leaves out its picture
 * or heading, while the body's element is drawn in any case.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '../account/Colors';
import { textOf } from '../lib/records/textOf';
import { Dimensions } from './Dimensions';
import { SVG } from './icons/SVG';
import { ModalCard, ModalCardPicture, ModalCardText } from './ModalCard';
import { Text } from './Text';

interface Props {
  body: string;
  title?: string;
  /** The address of an app's picture. Any other text shows a star. */
  icon?: string;
  /**
   * Chooses between picture and star; the content of icon doesn't matter for that. A star still
   * needs a non-empty icon, though its text isn't drawn.
   */
  iconType?: 'app' | 'star';
  /** Determines the star's colour. */
  activityType?: string;
}

/** A card that explains something, such as a kind of activity. */
export function DescriptionModal({
  body,
  title,
  icon,
  iconType = 'app',
  activityType = 'none',
}: Props) {
  // Also ends the card's testID, so tests find the card by its title.
  const headline = textOf(title);
  const address = textOf(icon);
  return (
    <ModalCard
      closeTestID="Close DescriptionModal Button"
      testID={`DescriptionModal: ${headline}`}
      fsClass="fs-unmask"
    >
      {address !== '' &&
        (iconType === 'app' ? (
          <ModalCardPicture address={address} width={80} height={80} />
        ) : (
          <SVG
            name="star_outline"
            fills={Colors.activityStarFill(activityType)}
            size={90}
            style={styles.star}
          />
        ))}
      {headline !== '' && (
        <Text role="heading" style={styles.title}>
          {headline}
        </Text>
      )}
      <ModalCardText style={styles.body}>{textOf(body)}</ModalCardText>
    </ModalCard>
  );
}

/**
 * The body's width is fixed when the module loads: a window 390 wide gives 270.
 */
const styles = StyleSheet.create({
  star: { marginTop: -40 },
  title: {
    marginTop: 10,
    marginHorizontal: 20,
    color: Colors.textBlue,
    fontSize: 22,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  body: { width: Dimensions.SCREEN_WIDTH - 120, marginVertical: 30 },
});
