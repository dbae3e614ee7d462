import type { QueryKey } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Lib } from '../../../src/lib/Lib';
import { InstalledAppModel } from '../../../src/lib/records/InstalledAppModel';
import { OfferModel } from '../../../src/lib/records/OfferModel';
import { serverData } from '../../../src/lib/server/useServerData';
import { AdTracking } from '../../../src/lib/tracking/AdTracking';
import { OfferGrid } from '../../../src/offers/browsing/OfferGrid';
import type { Shelf } from '../Shelf';

const picture = 'http://gallery.test/picture.png';
const titles = ['Word Harbor: Stories of the Sea', 'Gem Canyon', 'Hoop Heroes', 'Solitaire Sprint'];
const offers = titles.map(
  (display_title, index) =>
    new OfferModel({
      id: index + 1,
      display_title,
      icon: picture,
      campaign_type: 'ongoing_usage',
      payout: 9 - index,
      point_potential: { goal: 12_500 },
      app: { android_package_name: `com.example.${index}` },
    }),
);
const schedule = { 1: 4000, 2: 5000, 3: 6000 };

/** Prepares a member with two apps, and the offers that were found for a step. */
function prepare(key: QueryKey, found?: unknown) {
  Object.assign(AdTracking, { _adId: 'gallery', _canTrack: true });
  Lib.Orbexa.Network.installedApps = offers.slice(0, 2).map(
    (offer, index) =>
      new InstalledAppModel({
        id: index,
        offer,
        campaign_type: 'ongoing_usage',
        opened_at: index ? null : '2026-01-01',
      }),
  );
  if (found) serverData.setQueryData(key, found);
}

function showStrip(version: '' | 'V2' | 'V3', selection_key: string, found?: unknown) {
  const limit = version ? 16 : 8;
  const params = { selection_key, fill_location: 'onboarding_carousel_main', limit };
  prepare(['onboarding offers', params], found);
  const Strip = Lib[`OnboardingCarousel${version}`];
  return (
    <Card>
      <Strip selection_key={selection_key} install_point_schedule={schedule} />
    </Card>
  );
}

function showGrid() {
  prepare(['offer grid', ''], { result: offers });
  return (
    <Card>
      <OfferGrid limit={6} />
    </Card>
  );
}

const Card = ({ children }: { children: ReactNode }) => (
  <View style={{ backgroundColor: 'white', borderRadius: 10 }}>{children}</View>
);

/** The strips of offers in feeds. */
export const strips: Shelf = {
  icons: () => showStrip('', 'some', offers),
  'icons with slots': () => showStrip('V2', 'some', offers),
  'pictures with slots': () => showStrip('V3', 'some', offers),
  'nothing more today': () => showStrip('', 'none', []),
  'icons that did not load': () => showStrip('', 'lost'),
  grid: showGrid,
};
