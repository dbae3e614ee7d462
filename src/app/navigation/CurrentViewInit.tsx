import { CommonActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { handles, type RouteObject } from '../../lib/handles';
import { homeRoute } from '../../lib/homeRoute';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { Loader } from '../../ui/Loader';

const retryPause = 100;
const longestWait = 500;

/** Covers the member's home until its first tiles are rendered. */
export function CurrentViewInit() {
  useEffect(() => {
    const openWhenReady = () => {
      if (handles.homeRoute) {
        // The home is at the bottom, and screens that were opened meanwhile are above it.
        show([{ name: homeRoute() }, ...Lib.Router.getNavStack()]);
        Trigger.next('Home.loaded', 'CurrentViewInit', () => {
          clearTimeout(timer);
          timer = setTimeout(uncover);
        });
        timer = setTimeout(uncover, longestWait);
      } else timer = setTimeout(openWhenReady, retryPause);
    };
    // A stack can navigate only after its first render.
    let timer = setTimeout(openWhenReady);
    return () => {
      clearTimeout(timer);
      Trigger.remove('Home.loaded', 'CurrentViewInit');
    };
  }, []);

  return <Loader text="Starting" />;
}

function uncover() {
  show(Lib.Router.getNavStack().filter(({ name }) => name !== 'CurrentViewInit'));
  Lib.LinkingHelper.followDeepLink();
}

const show = (routes: RouteObject[]) =>
  handles.navigation?.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
