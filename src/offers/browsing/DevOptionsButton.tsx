import { StyleSheet, TouchableOpacity } from 'react-native';
import { Theme } from '../../account/Theme';
import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import type { Offer } from '../../lib/records/OfferModel';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { Text } from '../../ui/Text';
import { usageToday } from '../usageToday';

/** Lets developers simulate the steps of an install, to test ads. */
export function DevOptionsButton({ offer }: { offer: Offer }) {
  if (!Lib.Member.isDeveloper()) return null;
  const color = Theme.text();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      testID="Offer Dev Options"
      hitSlop={10}
      onPress={() => showOptions(offer)}
      style={[styles.box, { borderColor: color }]}
    >
      <Text style={[styles.text, { color }]}>DEV</Text>
    </TouchableOpacity>
  );
}

function showOptions(offer: Offer) {
  const { Install } = Lib.Orbexa;
  const find = async (isDeveloper = false) =>
    Install.forOffer(offer) ?? (await Install.create(offer, isDeveloper));
  const change = async (changes: () => InstalledApp) => {
    const app = await find();
    if (app) Install.update(app, changes());
  };
  const use = async (seconds?: number) => {
    const app = await find();
    const challenge = Lib.Orbexa.Challenge.getExtendedUsage(app?.bundle);
    if (app) addUsage(app, seconds ?? usageToday(app, challenge).target);
  };
  const createPostback = async () => {
    const app = await find(true);
    if (app) await postBack(app);
  };
  const now = () => TimeHelper.isoWithOffset();

  Lib.Modals.fork('Dev Options', 'for ad testing', [
    { title: 'Create Installed App', callback: () => Install.create(offer, true) },
    { title: 'Track Partial Usage', callback: () => use(10) },
    { title: 'Track Full Usage', callback: () => use() },
    { title: 'Track 15 Minutes Usage', callback: () => use(900) },
    { title: 'Track 1 Hour Usage', callback: () => use(3600) },
    { title: 'Confirm Install', callback: () => change(() => ({ confirmed_at: now() })) },
    { title: 'Simulate App Open', callback: () => change(() => ({ opened_at: now() })) },
    { title: 'Create Postback', callback: createPostback },
    {
      title: 'Complete App',
      callback() {
        const app = Install.forOffer(offer);
        if (app) Install.update(app, { completed_at: now() });
      },
    },
  ]);
}

/** Makes the test server act as if the advertiser reports what the member does in the app. */
export async function postBack({ id }: InstalledApp) {
  const { Network } = Lib.Orbexa;
  const response = await Network.remote.post('/dev/set_postback', { installed_app_id: id });
  Debug.log('__DEV_OPTIONS__', response.body);
  Network.refresh_cache();
}

async function addUsage(app: InstalledApp, seconds: number) {
  const { Install } = Lib.Orbexa;
  if (Lib.Build.isAndroid()) {
    const totals: Record<string, number> = Install.total_usage;
    const total = (totals[app.bundle ?? ''] ?? 0) + seconds;
    totals[app.bundle ?? ''] = total;
    await Install.update(app, { total_usage: total });
  }
  Lib.InstallUsage.add_daily_usage(app, seconds);
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 40,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    opacity: 0.5,
  },
  text: { fontSize: 14 },
});
