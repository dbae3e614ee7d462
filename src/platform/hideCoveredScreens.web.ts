import { enableScreens } from 'react-native-screens';

/** A browser goes on drawing what lies below the screen in front until it is told not to. */
export const hideCoveredScreens = () => enableScreens();
