import { Platform } from 'react-native';

export type PlatformName = 'android' | 'ios';

/** The browser counts as an Android phone. */
export const platformName: PlatformName = Platform.OS === 'ios' ? 'ios' : 'android';
