import { useState } from 'react';
import { verifyAccount } from '../../account/verifyAccount';
import { Lib } from '../../lib/Lib';
import { noResponseText } from '../../lib/server/response';

/** Shares an invitation. If the server refuses the member's personal data, the account is verified first. */
export function useInvitation() {
  const [isOpening, setOpening] = useState(false);

  // This asks the server each time, as the app may not know yet that the member must verify the account.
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
