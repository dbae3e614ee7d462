import { enableScreens } from 'react-native-screens';

/** Keeps the browser from drawing covered screens. */
export const hideCoveredScreens = () => enableScreens();
