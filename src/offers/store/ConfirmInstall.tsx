import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/records/OfferModel';
import { useIsMounted } from '../../lib/rendering/useIsMounted';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Text } from '../../ui/Text';

/** Lets the member confirm an install that was started before. */
export function ConfirmInstall({ offer }: { offer: Offer }) {
  const [isAsking, setAsking] = useState(false);
  const isMounted = useIsMounted();

  const confirm = async () => {
    setAsking(true);
    const outcome = await Lib.Orbexa.Usage.confirmInstall(offer);
    if (!isMounted.current) return;
    setAsking(false);
    if (outcome === 'noResponse') Lib.Orbexa.Modals.installUnconfirmed(offer);
  };
  return (
    <View style={styles.column}>
      <Text style={[styles.title, { color: Theme.text() }]}>You started to install this app.</Text>
      <Text style={[styles.text, { color: Theme.text('sub') }]}>
        If it's done, confirm the install here.
      </Text>
      <AwesomeButton
        theme="primary"
        text="Confirm Install Now"
        loading={isAsking}
        disabled={isAsking}
        onPress={confirm}
      />
      {Lib.Router.getNavStack().length > 1 && (
        <Text style={[styles.link, { color: Theme.text() }]} onPress={() => Lib.Router.back()}>
          Go Back
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', alignItems: 'center', padding: 15, paddingBottom: 30 },
  title: { fontSize: 18, fontWeight: 'bold', textAlign: 'center' },
  text: { fontSize: 16, marginTop: 6, marginBottom: 10, textAlign: 'center' },
  link: { padding: 12, fontSize: 16, textDecorationLine: 'underline' },
});
