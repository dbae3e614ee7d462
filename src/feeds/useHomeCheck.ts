import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { homeRoute } from '../lib/homeRoute';
import { Lib } from '../lib/Lib';
import { useTrigger } from '../lib/rendering/useTrigger';

/** Opens the member's home if it is no longer this screen. The server may change it. */
export function useHomeCheck(home: string) {
  const navigation = useNavigation();
  const check = useCallback(() => {
    const { Member, Router } = Lib;
    // The first steps also end with an order that only the targeting profile contains.
    if (home === 'home_feed8') Member.setHomeRoute(Member.current);
    if (homeRoute() !== home) Router.goHome();
  }, [home]);

  useFocusEffect(check);
  useTrigger('Member.loaded', () => navigation.isFocused() && check());
}
