import { CommonActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { handles } from '../../lib/handles';
import { Background } from '../../ui/Background';
import { Loader } from '../../ui/Loader';
import { RouteRegistry } from './RouteRegistry';
import { homeRoute, Router } from './Router';

const untilHomeIsKnown = 100;
const untilFirstScreen = 500;

/** Waits until the member's home is known, and makes place for it. */
export function CurrentViewInit() {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const look = () => {
      if (!handles.homeRoute) {
        timer = setTimeout(look, untilHomeIsKnown);
        return;
      }
      // Its code is read while the member still waits.
      RouteRegistry.getComponent(homeRoute());
      timer = setTimeout(openHome, untilFirstScreen);
    };
    look();
    return () => clearTimeout(timer);
  }, []);

  // Behind the loader, the picture of the rooms is fetched ahead.
  return (
    <>
      <Loader text="Starting" />
      <Background />
    </>
  );
}

/** Home comes first, above it what was opened meanwhile, and on top the link that started the app. */
function openHome() {
  const opened = Router.getNavStack().filter(({ name }) => name !== 'CurrentViewInit');
  const routes = [{ name: homeRoute() }, ...opened];
  handles.navigation?.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));

  const link = handles.deepLink;
  handles.deepLink = undefined;
  if (link) Router.follow(link.name, link.params);
}
