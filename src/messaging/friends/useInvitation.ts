import { useState } from 'react';
import { verifyAccount } from '../../account/verifyAccount';
import { Lib } from '../../lib/Lib';
import { noResponseText } from '../../lib/server/response';

/** Shares an invitation. A member whom the servers do not accept first proves who they are. */
export function useInvitation() {
  const [isOpening, setOpening] = useState(false);

  // Whether the servers accept the member, only they know: at the start and after a while, the app
  // may be wrong about it.
  const invite = async () => {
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
    } else if (Lib.JWT.isClosed()) verifyAccount('recruitment');
    else Lib.Modals.alert(noResponseText, 'Error');
    setOpening(false);
  };
  return { isOpening, invite };
}
