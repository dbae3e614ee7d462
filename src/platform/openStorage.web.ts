import { createMMKV } from 'react-native-mmkv';

/** A browser has no secure storage for a key. */
export const openStorage = () => createMMKV({ id: 'store' });
