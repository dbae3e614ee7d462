import { View } from 'react-native';

/** Content that servers name and that takes no room in the feed. */
export const UnseenContent = () => <View />;
