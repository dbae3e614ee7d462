/*
 * Invites friends through useInvitation, which supplies both the action and the flag that disables
 * the button while the invitation is opening.
 */
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { useInvitation } from '../../messaging/friends/useInvitation';
import { Button } from '../../ui/Button';
import { RERiri } from '../../ui/icons/RERiri';
import { LegacyTile } from './LegacyTile';

export function HomeFeedInviteFriends() {
  const isShown = Lib.CheckPoints.phase2Enabled();
  // The hook is called whether or not the tile is shown, since hooks must run in the same order on
  // each render.
  const { isOpening, invite } = useInvitation();
  return (
    <LegacyTile
      tag="INVITE FRIENDS"
      isShown={isShown}
      icon={<RERiri name="adduser" size={40} color={Colors.gray2} />}
      title="Invite Friends"
      text="Earn 1,000 points for each friend that joins"
    >
      <Button text="Invite Friends Now" buttonType="blue" disabled={isOpening} onPress={invite} />
    </LegacyTile>
  );
}
