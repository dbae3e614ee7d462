import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { homeRoute } from '../lib/homeRoute';
import { Lib } from '../lib/Lib';
import { Loader } from '../ui/Loader';
import { Text } from '../ui/Text';
import { TileList } from '../ui/tiles/TileList';
import { HomeFeed } from './HomeFeed';

/** A home feed with all features on one page. */
export function HomeFeed7View() {
  useEffect(() => {
    if (!Lib.CheckPoints.has_installed_apps()) Lib.Orbexa.Network.init();
  }, []);
  useFocusEffect(
    useCallback(() => {
      // Only developers can choose this feed as their home.
      if (homeRoute() !== 'home_feed7') Lib.Router.goHome();
    }, []),
  );

  const { Member } = Lib;
  const tiles = Member.getFeatures().flatMap(({ slug }) => slug ?? []);
  if (!tiles.length) return <Loader />;
  return (
    <HomeFeed testID="SmartFeed">
      {Member.isDeveloper() && (
        <Text style={styles.header}>
          {`HOME FEED 7     PLAYER ID: ${Member.current.player_id ?? ''}`}
        </Text>
      )}
      <TileList tiles={tiles} source="HomeFeed7" />
    </HomeFeed>
  );
}

const styles = StyleSheet.create({
  header: {
    marginTop: 10,
    color: '#767676',
    fontSize: 11,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
