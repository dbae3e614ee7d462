import { View } from 'react-native';

/** Renders nothing. The server lists some content that this app doesn't show. */
export const UnseenContent = () => <View />;
