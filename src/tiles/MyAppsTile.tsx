import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import type { InstalledAppModel } from '../lib/records/InstalledAppModel';
import type { Offer } from '../lib/records/OfferModel';
import { pluralize } from '../lib/records/pluralize';
import { AppGrid, AppGridSkeleton } from '../offers/browsing/AppGrid';
import { LoadingApps } from '../offers/myApps/LoadingApps';
import { openOffer } from '../offers/openOffer';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { Empty } from '../ui/Empty';
import { SearchBar } from '../ui/SearchBar';
import { Text } from '../ui/Text';
import { PlainTile } from '../ui/tiles/PlainTile';
import { useSearch } from '../ui/useSearch';

/** Lists the member's installed apps with a search field. */
export function MyAppsTile() {
  const [search, setSearch] = useState('');
  const field = useSearch(setSearch);
  if (!Lib.AdTracking.adId()) {
    const { SCREEN_WIDTH } = Dimensions;
    return <Lib.AdIdAd width={SCREEN_WIDTH - 30} height={SCREEN_WIDTH} />;
  }

  const apps = Lib.Orbexa.Network.getInstalledApps();
  if (!apps.length && !Lib.Orbexa.Network.hasLists) {
    return (
      <PlainTile title="Installed Apps">
        <LoadingApps
          loader={
            <View style={styles.loading}>
              <AppGridSkeleton showPoints={false} />
            </View>
          }
        />
      </PlainTile>
    );
  }
  const matches = apps.filter(matching(search));
  const open = (offer: Offer) => {
    field.onChangeText('');
    setSearch('');
    openOffer(offer, 'installed');
  };
  return (
    <PlainTile
      title={apps.length ? pluralize(apps.length, 'Installed App') : 'Installed Apps'}
      subtitle={
        apps.length ? undefined : 'The apps that you install and earn points with come here.'
      }
      testID="MyAppsTileView"
    >
      {apps.length > 0 && (
        <>
          <SearchBar
            {...field}
            placeholder="Search by title or publisher"
            width={Dimensions.SCREEN_WIDTH - 60}
            containerStyle={styles.search}
            testID="MyApps Search"
          />
          <Text style={[styles.note, { color: Theme.text('sub') }]}>
            Apps that have reached their daily usage are shown with a checkmark.
          </Text>
          {matches.length ? (
            <AppGrid
              offers={matches.flatMap(({ offer }) => offer ?? [])}
              showPoints={false}
              showUsage
              name="InstalledApp"
              onPress={open}
            />
          ) : (
            <Empty icon="pika|star" message="No Matches Found" style={styles.empty} />
          )}
        </>
      )}
      <AwesomeButton
        text="Install More Apps"
        containerStyle={styles.button}
        onPress={() => Lib.Router.goto('more_apps', { source: 'my_apps_tile' })}
      />
    </PlainTile>
  );
}

const matching =
  (search: string) =>
  ({ title, publisher_name }: InstalledAppModel) =>
    `${title ?? ''}|${publisher_name ?? ''}`.toLowerCase().includes(search.toLowerCase());

const styles = StyleSheet.create({
  loading: { alignSelf: 'stretch', marginTop: 15 },
  search: { marginTop: 15 },
  note: { marginVertical: 15, fontSize: 12, textAlign: 'center' },
  empty: { height: Dimensions.SCREEN_HEIGHT / 6 },
  button: { marginTop: 20 },
});
