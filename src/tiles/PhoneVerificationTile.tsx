import { useEffect, useState } from 'react';
import { ConfirmPhoneNumber2 } from '../account/ConfirmPhoneNumber2';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';

/** Asks for the member's phone number until it is verified. */
export function PhoneVerificationTile() {
  const isVerified = Lib.Member.current.phone_verification_status === 'verified';
  const [isHidden, setHidden] = useState(isVerified);
  // The form stays for two more seconds, so that the member can read the confirmation.
  useEffect(() => {
    const timer = setTimeout(() => setHidden(isVerified), isVerified ? 2000 : 0);
    return () => clearTimeout(timer);
  }, [isVerified]);

  if (isVerified && isHidden) return <HomeFeedEmptyTile />;
  return <ConfirmPhoneNumber2 textColor={Theme.text()} />;
}
