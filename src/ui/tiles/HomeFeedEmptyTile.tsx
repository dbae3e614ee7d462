import { View } from 'react-native';

/** Replaces a tile that has nothing to show. */
export const HomeFeedEmptyTile = () => <View style={{ height: 1 }} />;
