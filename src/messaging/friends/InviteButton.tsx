import type { StyleProp, ViewStyle } from 'react-native';
import { usePersonalAccess } from '../../account/usePersonalAccess';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { useInvitation } from './useInvitation';

interface Props {
  /** What it says to members who can invite friends at once. */
  cta?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Shares an invitation, once the member has proved who they are. */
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
