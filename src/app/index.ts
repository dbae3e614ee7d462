import { registerRootComponent } from 'expo';
import { createElement, useLayoutEffect, useState } from 'react';
import { AppRegistry } from 'react-native';
import { Lib } from '../lib/Lib';
import { AppManifest } from '../lib/phone/AppManifest';
import { appState } from '../platform/appState';
import { hideCoveredScreens } from '../platform/hideCoveredScreens';
import { notifications } from '../platform/notifications';
import { platformName } from '../platform/platformName';
import { pushMessages } from '../platform/pushMessages';
import { loadIconFonts } from '../ui/icons/loadIconFonts';
import { App } from './App';
import { followPhone } from './followPhone';
import './provideServices';
// Modules load when they are first used, but this one must read at each start what the last run has left.
import './restart';

hideCoveredScreens();
followPhone();

pushMessages.onMessage((message) => Lib.Messaging.onMessageReceived(message));

notifications.onPress(async ({ notificationId, actionId }) => {
  await Lib.Messaging.init();
  if (actionId === 'mark-as-read') await notifications.cancel(notificationId);
});

Lib.Messaging.init();
loadIconFonts();

/**
 * Phones also start the app in the background to deliver a message. Then nothing is rendered. iPhones don't
 * set `isHeadless`, so there the app waits until it is in the foreground.
 */
function HeadlessCheck({ isHeadless }: { isHeadless?: boolean }) {
  const [isOpened, setOpened] = useState(
    platformName !== 'ios' || appState.current() !== 'background',
  );
  useLayoutEffect(() => {
    if (!isOpened) return appState.onChange((state) => setOpened(state === 'active'));
  }, [isOpened]);
  return isHeadless || !isOpened ? null : createElement(App);
}

AppRegistry.registerComponent(AppManifest.name, () => HeadlessCheck);
// Browsers and the native project that Expo generates start the app by another name.
registerRootComponent(HeadlessCheck);
