import { View } from 'react-native';

/** What a tile without anything to show leaves in its place. */
export const HomeFeedEmptyTile = () => <View style={{ height: 1 }} />;
