import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Lib } from '../lib/Lib';
import { Loader } from '../ui/Loader';

/** The route "home" leads to whichever route is the member's home. */
export function HomeRouter() {
  useFocusEffect(useCallback(() => Lib.Router.goHome(), []));
  return <Loader />;
}
