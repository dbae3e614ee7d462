import { useState } from 'react';
import { ConfirmPhoneNumber2 } from '../account/ConfirmPhoneNumber2';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { useTrigger } from '../lib/rendering/useTrigger';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';

/** Asks for the member's phone number until it is verified. */
export function PhoneVerificationTile() {
  // It stays a little longer, so that the member can read that all went well.
  const [isShown, setShown] = useState(false);
  if (!isShown && !isVerified()) setShown(true);
  useTrigger(['PhoneNumber.confirmed', 'PhoneNumber.merged'], () => setShown(!isVerified()));

  if (!isShown) return <HomeFeedEmptyTile />;
  return <ConfirmPhoneNumber2 textColor={Theme.text()} />;
}

const isVerified = () => Lib.Member.current.phone_verification_status === 'verified';
