import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { AppRegistry } from 'react-native';
import { AppManifest } from '../lib/AppManifest';
import { Lib } from '../lib/Lib';
import { hideCoveredScreens } from '../platform/hideCoveredScreens';
import { notifications } from '../platform/notifications';
import { pushMessages } from '../platform/pushMessages';
import { loadIconFonts } from '../ui/icons/loadIconFonts';
import { App } from './App';
import './provideServices';

hideCoveredScreens();

pushMessages.onMessage((message) => Lib.Messaging.onMessageReceived(message));

notifications.onPress(async ({ notificationId, actionId }) => {
  await Lib.Messaging.init();
  if (actionId === 'mark-as-read') await notifications.cancel(notificationId);
});

Lib.Messaging.init();
loadIconFonts();

/** The phone also starts the app just to hand it a message: then there is nothing to draw. */
const HeadlessCheck = ({ isHeadless }: { isHeadless?: boolean }) =>
  isHeadless ? null : createElement(App);

AppRegistry.registerComponent(AppManifest.name, () => HeadlessCheck);
// The browser, and the native shell that Expo makes, start the app by a name of their own.
registerRootComponent(HeadlessCheck);
