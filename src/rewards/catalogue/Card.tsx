import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Dimensions } from '../../ui/Dimensions';

interface Props {
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** A white card on a page. */
export const Card = ({ style, testID, children }: Props) => (
  <View style={[styles.card, Theme.shadow(), style]} testID={testID}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    width: Dimensions.SCREEN_WIDTH - 30,
    alignSelf: 'center',
    marginBottom: 15,
    backgroundColor: Colors.offWhite,
    borderRadius: 10,
  },
});
