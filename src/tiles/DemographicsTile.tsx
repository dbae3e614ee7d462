import { StyleSheet, View } from 'react-native';
import { UserSettings2 } from '../account/UserSettings2';
import { usePersonalAccess } from '../account/usePersonalAccess';
import { verifyAccount } from '../account/verifyAccount';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Skeleton } from '../ui/Skeleton';
import { PlainTile } from '../ui/tiles/PlainTile';
import { useReservedHeight } from '../ui/tiles/TileSlot';

/** Form for the name and address to which rewards are sent. It opens after the phone was confirmed. */
export function DemographicsTile() {
  const isAuthorized = usePersonalAccess();
  useReservedHeight(isAuthorized === undefined);
  return (
    <PlainTile
      icon="id_card"
      title="Your Information"
      subtitle="Make sure to keep this updated so that we can make sure you receive your rewards."
      testID="DemographicsTileView"
    >
      {isAuthorized ? (
        <UserSettings2 tile cta="Update Information" />
      ) : isAuthorized === undefined ? (
        <FormSkeleton />
      ) : (
        <AwesomeButton text="View Or Update My Info" onPress={verifyAccount} />
      )}
    </PlainTile>
  );
}

const FormSkeleton = () => (
  <Skeleton style={styles.form}>
    {[0, 1, 2, 3, 4, 5, 6].map((key) => (
      <View key={key} style={styles.field} />
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  form: { alignSelf: 'stretch' },
  field: { height: 56, marginBottom: 30, borderRadius: 5 },
});
