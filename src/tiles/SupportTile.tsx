import { Theme } from '../account/Theme';
import { HelpDeskButtons } from '../messaging/support/HelpDeskButtons';
import { TicketNote } from '../messaging/support/TicketNote';
import { SupportCarousel } from '../ui/SupportCarousel';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Shows how to reach the help desk, and opens it. */
export const SupportTile = () => (
  <PlainTile
    icon="help"
    iconSize={90}
    title="Need Some Help?"
    subtitle={<TicketNote />}
    testID="SupportTileView"
  >
    <SupportCarousel activeColor={Theme.contrastColor()} inactiveColor={Theme.text()} />
    <HelpDeskButtons />
  </PlainTile>
);
