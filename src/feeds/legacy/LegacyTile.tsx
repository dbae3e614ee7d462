import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import { HomeFeedEmptyTile } from '../../ui/tiles/HomeFeedEmptyTile';
import { HomeFeedTile, HomeFeedTileStyles } from '../../ui/tiles/HomeFeedTile';

interface Props {
  /** The text on the golden ribbon. */
  tag: string;
  /** If false, the tile isn't rendered. */
  isShown?: boolean;
  /** An element above the texts. */
  picture?: ReactNode;
  /** An element beside the texts. */
  icon?: ReactElement;
  title?: string;
  text?: string;
  isCentered?: boolean;
  testID?: string;
  /** The content, which ends with the button. */
  children?: ReactNode;
}

/** The width of the content of an older tile. */
export const contentWidth = Dimensions.SCREEN_WIDTH - 51;

/** The frame of the tiles in the older feeds: a box with a ribbon, a title, a subtitle and the content. */
export function LegacyTile({
  tag,
  isShown = true,
  picture,
  icon,
  title,
  text,
  isCentered = false,
  testID,
  children,
}: Props) {
  if (!isShown) return <HomeFeedEmptyTile />;
  const aligned = isCentered && styles.centered;
  return (
    <HomeFeedTile tag={tag} testID={testID}>
      {picture}
      <View style={icon && styles.header}>
        {icon}
        <View style={icon && styles.texts}>
          {title && (
            <Text role="heading" style={[HomeFeedTileStyles.h1, aligned]}>
              {title}
            </Text>
          )}
          {text && <Text style={[HomeFeedTileStyles.p, aligned]}>{text}</Text>}
        </View>
      </View>
      {children}
    </HomeFeedTile>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', columnGap: 15 },
  texts: { flex: 1 },
  centered: { textAlign: 'center' },
  disabled: { color: Colors.darkGreen },
});

/** The look of a green button that can't be pressed yet, but has to be readable. */
export const restingButton = {
  buttonType: 'green',
  disabled: true,
  textShadow: false,
  textStyle: styles.disabled,
};
