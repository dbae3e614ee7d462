import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { AuthorizationModal } from '../../account/AuthorizationModal';
import { useIsAuthorized } from '../../account/useIsAuthorized';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';

interface Props {
  /** What it says to members who can invite friends at once. */
  cta?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Shares an invitation, once the member has proved who they are. */
export function InviteButton({ cta = 'Invite Friends Now', containerStyle }: Props) {
  const isAuthorized = useIsAuthorized();
  const [isOpening, setOpening] = useState(false);

  // Whether the servers accept the member, only they know: at the start and after a while, the app
  // may be wrong about it.
  const press = async () => {
    if (isOpening) return;
    setOpening(true);
    const person = await Lib.Member.fetchPII();
    if (person) {
      Lib.Event.track('social_invite_opened');
      await Lib.Social.inviteFriends({
        channel: 'share',
        campaign: 'Share',
        customerID: encodeURIComponent(btoa(String(Lib.Member.current.player_id))),
        referrerName: person.first_name ?? '',
      });
    } else if (!Lib.JWT.isAuthorized()) {
      Lib.Modals.component(<AuthorizationModal type="recruitment" />);
    }
    setOpening(false);
  };

  return (
    <AwesomeButton
      text={isAuthorized ? cta : 'Verify Account To Invite Friends'}
      loading={isOpening}
      style={{ width: Dimensions.SCREEN_WIDTH - 80 }}
      containerStyle={containerStyle}
      onPress={press}
    />
  );
}
