/*
 * Puts together the support page from a header, a carousel, a note about tickets and the buttons
 * of the help desk. It holds no state: the buttons call Zendesk directly, and the colors are read
 * from the theme at each render.
 */
import { StyleSheet } from 'react-native';
import { Theme } from '../../account/Theme';
import { Page } from '../../ui/Page';
import { RoomHeader } from '../../ui/RoomHeader';
import { SupportCarousel } from '../../ui/SupportCarousel';
import { Text } from '../../ui/Text';
import { HelpDeskButtons } from './HelpDeskButtons';
import { TicketNote } from './TicketNote';

/** Explains how the help desk works, and opens it. */
export const SupportView = () => (
  <Page testID="SupportView">
    <RoomHeader title="Need Help?" />
    <SupportCarousel activeColor={Theme.contrastColor()} inactiveColor={Theme.text()} />
    <Text style={styles.text}>
      <TicketNote />
    </Text>
    <HelpDeskButtons />
  </Page>
);

/**
 * TicketNote sets only colors and weight, so its layout is decided here.
 */
const styles = StyleSheet.create({
  text: { marginHorizontal: 40, marginBottom: 20, lineHeight: 20, textAlign: 'center' },
});
