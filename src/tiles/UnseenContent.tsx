import { View } from 'react-native';

/** Draws nothing: the server lists some content that this app doesn't show. */
export const UnseenContent = () => <View />;
