import { ConfirmPhoneNumber } from '../account/ConfirmPhoneNumber';
import { Lib } from '../lib/Lib';
import { Text } from '../ui/Text';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { HomeFeedTile, HomeFeedTileStyles } from '../ui/tiles/HomeFeedTile';

/** Asks members to verify their phone number, which they need to recover a lost account. */
export function HomeFeedPhoneVerification() {
  const status = Lib.Member.current.phone_verification_status;
  if (!status || status === 'verified' || status === 'no_phone_number') {
    return <HomeFeedEmptyTile />;
  }
  return (
    <HomeFeedTile tag="VERIFY ACCOUNT" testID="PhoneVerificationTile">
      <Text role="heading" style={HomeFeedTileStyles.h1}>
        {status === 'invalid_carrier'
          ? 'Invalid Phone Carrier Detected'
          : "Don't lose your account"}
      </Text>
      <ConfirmPhoneNumber />
    </HomeFeedTile>
  );
}
