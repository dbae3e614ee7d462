import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import { HomeFeedEmptyTile } from '../../ui/tiles/HomeFeedEmptyTile';
import { HomeFeedTile, HomeFeedTileStyles } from '../../ui/tiles/HomeFeedTile';

interface Props {
  /** Of the golden ribbon. */
  tag: string;
  /** Else nothing of the tile is drawn. */
  isShown?: boolean;
  /** Stands above the texts. */
  picture?: ReactNode;
  /** Stands beside them. */
  icon?: ReactElement;
  title?: string;
  text?: string;
  isCentered?: boolean;
  testID?: string;
  /** The content, and last the button. */
  children?: ReactNode;
}

/** How wide the content of an older tile is. */
export const contentWidth = Dimensions.SCREEN_WIDTH - 51;

/** What the tiles of the older feeds share: a box with a ribbon, in it a title, a line and the content. */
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
  resting: { color: Colors.darkGreen },
});

/** A green button whose time will come. Members read it all the same. */
export const restingButton = {
  buttonType: 'green',
  disabled: true,
  textShadow: false,
  textStyle: styles.resting,
};
