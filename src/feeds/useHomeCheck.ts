import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { homeRoute } from '../lib/homeRoute';
import { Lib } from '../lib/Lib';
import { useTrigger } from '../lib/rendering/useTrigger';

/** Leads a member whose home is no longer this screen to the one that is. The servers may move them. */
export function useHomeCheck(home: string) {
  const navigation = useNavigation();
  const check = useCallback(() => {
    const { Member, Router } = Lib;
    // The first steps also end with a redemption that only the targeting profile knows of.
    if (home === 'home_feed8') Member.setHomeRoute(Member.current);
    if (homeRoute() !== home) Router.goHome();
  }, [home]);

  useFocusEffect(check);
  useTrigger('Member.loaded', () => navigation.isFocused() && check(), { skipIfFired: true });
}
