import { AuthorizationModal } from '../account/AuthorizationModal';
import { UserSettings2 } from '../account/UserSettings2';
import { useIsAuthorized } from '../account/useIsAuthorized';
import { Lib } from '../lib/Lib';
import { AwesomeButton } from '../ui/AwesomeButton';
import { PlainTile } from './PlainTile';

/** Where rewards go: the member's name and address, once the phone was confirmed. */
export function DemographicsTile() {
  const isAuthorized = useIsAuthorized();
  return (
    <PlainTile
      icon="id_card"
      title="Your Information"
      subtitle="Make sure to keep this updated so that we can make sure you receive your rewards."
      testID="DemographicsTileView"
    >
      {isAuthorized ? (
        <UserSettings2 tile cta="Update Information" />
      ) : (
        <AwesomeButton
          text="View Or Update My Info"
          onPress={() => Lib.Modals.component(<AuthorizationModal />)}
        />
      )}
    </PlainTile>
  );
}
