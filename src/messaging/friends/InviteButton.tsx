import type { StyleProp, ViewStyle } from 'react-native';
import { usePersonalAccess } from '../../account/usePersonalAccess';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { useInvitation } from './useInvitation';

interface Props {
  /** The label for members whose account is verified. */
  cta?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Shares an invitation, after the member has verified the account. */
export function InviteButton({ cta = 'Invite Friends Now', containerStyle }: Props) {
  const isAuthorized = usePersonalAccess();
  const { isOpening, invite } = useInvitation();
  return (
    <AwesomeButton
      text={isAuthorized === false ? 'Verify Account To Invite Friends' : cta}
      loading={isOpening}
      style={{ width: Dimensions.SCREEN_WIDTH - 80 }}
      containerStyle={containerStyle}
      onPress={invite}
    />
  );
}
