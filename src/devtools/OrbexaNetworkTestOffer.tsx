import { useEffect, useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { type InstalledApp, InstalledAppModel } from '../lib/records/InstalledAppModel';
import type { Offer } from '../lib/records/OfferModel';
import { useTrigger } from '../lib/rendering/useTrigger';
import { Store } from '../lib/Store';
import { newestResponses } from '../lib/server/newestResponses';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Empty } from '../ui/Empty';
import { Page } from '../ui/Page';
import { Text } from '../ui/Text';
import { TextField } from '../ui/TextField';

declare module '../lib/Store' {
  interface StoredValues {
    /** The id of the offer that a developer loaded last. */
    test_offer_id: string;
  }
}

interface Loaded {
  offer: Offer;
  /** The app of the offer as it would look once it is installed. */
  installedApp: InstalledApp;
}

const campaignTypes = ['cpi', 'cpa', 'ongoing_usage'];

/** Shows an offer to developers, as it is or as if its app were installed. */
export function OrbexaNetworkTestOffer() {
  const [beginLoad] = useState(newestResponses);
  const [offerId, setOfferId] = useState('');
  const [type, setType] = useState('ongoing_usage');
  const [loaded, setLoaded] = useState<Loaded>();
  const [isPreview, setPreview] = useState(false);
  useTrigger('App.resume', () => setPreview(false));

  const load = async () => {
    const isNewest = beginLoad();
    if (offerId) Store.set('test_offer_id', offerId);
    const answer = await loadOffer(Store.get('test_offer_id', ''), type);
    if (!isNewest()) return;
    if (!answer) return Lib.Developer.toastMessage('No offer came.');
    setLoaded(answer);
    setType(answer.offer.campaign_type ?? 'ongoing_usage');
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the screen opens
  useEffect(() => {
    load();
    // Resumes the use of an app that was being tracked when our app was closed.
    if (Store.get('AppLaunchTracker.trackedApp', Boolean)) Lib.Orbexa.AppLaunchTracker.init();
  }, []);

  const changeMode = (isOn: boolean) => {
    setPreview(isOn);
    load();
  };
  const choose = (campaignType: string) => {
    setType(campaignType);
    setLoaded(undefined);
  };
  const changeType = () =>
    Lib.Modals.fork(
      'Change Type',
      `Current: ${type}`,
      campaignTypes.map((title) => ({ title, callback: () => choose(title) })),
    );
  return (
    <Page solid>
      <View style={styles.controls}>
        <TextField
          label="Offer ID"
          keyboardType="number-pad"
          value={offerId}
          onChangeText={setOfferId}
          onSubmitEditing={() => setLoaded(undefined)}
        />
        <View style={styles.row}>
          <Text style={{ color: Theme.text() }}>{`PREVIEW MODE: ${isPreview ? 'ON' : 'OFF'}`}</Text>
          <Switch aria-label="Preview mode" value={isPreview} onValueChange={changeMode} />
        </View>
        <View style={styles.row}>
          <AwesomeButton text="Load" theme="blue" style={styles.load} onPress={load} />
          <AwesomeButton
            text="Change Offer Type"
            theme="placeholder"
            style={styles.changeType}
            onPress={changeType}
          />
        </View>
      </View>
      {loaded ? (
        <LoadedOffer key={loaded.offer.id} {...loaded} type={type} isPreview={isPreview} />
      ) : (
        <Empty icon="pika|star" message="No Offers Loaded Yet." />
      )}
    </Page>
  );
}

interface LoadedProps extends Loaded {
  type: string;
  isPreview: boolean;
}

function LoadedOffer({ offer, installedApp, type, isPreview }: LoadedProps) {
  const lines = {
    'id:': offer.id,
    'name:': offer.display_title,
    'publisher_name:': installedApp.publisher_name,
    campaign_type: offer.campaign_type ?? type,
  };
  return (
    <>
      <View style={styles.controls}>
        {Object.entries(lines).map(([label, value]) => (
          <Text key={label} style={{ color: Theme.text() }}>
            <Text style={[styles.label, { color: Theme.text() }]}>{`${label} `}</Text>
            {value || 'unknown'}
          </Text>
        ))}
      </View>
      <Lib.Orbexa.OfferView
        offer={offer}
        testMode
        preview={isPreview ? installedApp : undefined}
        hideProgress={!isPreview}
      />
      <AwesomeButton
        text="Test Timer"
        theme="tertiary"
        onPress={() => Lib.Orbexa.AppLaunchTracker.launchApp(installedApp, 100)}
      />
    </>
  );
}

/** Loads the offer with this id, or else the first one of the type, together with its preview. */
async function loadOffer(id: string, type: string): Promise<Loaded | undefined> {
  const { Network, Offer } = Lib.Orbexa;
  const offer = id ? await Offer.get(Number(id), {}) : await firstOffer(type);
  const preview = offer?.id && (await Network.getInstalledAppPreview(offer.id));
  return offer && preview ? { offer, installedApp: formatInstalledApp(preview, offer) } : undefined;
}

async function firstOffer(type: string): Promise<Offer | undefined> {
  const offers = (await Lib.Orbexa.Offer.index({}))?.result ?? [];
  return offers.find(({ campaign_type }) => campaign_type === type) ?? offers[0];
}

/** The preview sends the type of an activity as an index into this list. */
const bonusTypes = ['ad_supported', 'purchase', 'goal', 'initial_purchase'];

const formatInstalledApp = (preview: InstalledApp, offer: Offer): InstalledApp =>
  new InstalledAppModel({
    ...preview,
    icon: offer.icon ?? '',
    offer,
    bonuses: (preview.bonuses ?? []).map((bonus) => ({
      ...bonus,
      bonus_type: bonusTypes[Number(bonus.bonus_type ?? Number.NaN)] ?? bonus.bonus_type,
      daily_count: 0,
      total_count: 0,
    })),
  });

const styles = StyleSheet.create({
  controls: { alignSelf: 'stretch', gap: 10, paddingHorizontal: 15, marginBottom: 15 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  load: { width: 130 },
  changeType: { width: 210 },
  label: { fontWeight: 'bold' },
});
