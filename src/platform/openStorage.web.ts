import { createMMKV } from 'react-native-mmkv';

/** A browser has no place for a key. */
export const openStorage = () => createMMKV({ id: 'store' });
