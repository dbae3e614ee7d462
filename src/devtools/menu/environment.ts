import type { Deployment } from '../../app/CodePush';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { switchServer } from '../../lib/server/servers';
import { liveUpdate } from '../../platform/liveUpdate';
import type { MenuItem } from './MenuSection';

type ServerHandle = 'sevrinHost' | 'orbexaHost' | 'gatewayHost' | 'surveyHost';

/** Menu items that switch the servers and the live-update channel. */
export const environmentItems = (): MenuItem[] => [
  { title: 'CodePush Endpoint', onPress: chooseDeployment },
  serverSwitch('Sevrin', 'sevrinHost', Lib.Build.get('SEVRIN_STAGING_HOST')),
  serverSwitch('Orbexa', 'orbexaHost', Lib.Build.get('ORBEXA_STAGING_HOST')),
  serverSwitch('Gateway', 'gatewayHost', Lib.Build.get('GATEWAY_STAGING_HOST')),
  serverSwitch('Survey', 'surveyHost', Lib.Build.get('SURVEYS_STAGING_HOST')),
  { title: `Prerelease Mode: ${handles.prereleaseMode ? 'ON' : 'OFF'}`, onPress: switchPrerelease },
];

export const restartItem: MenuItem = { title: 'Restart App', onPress: () => liveUpdate.restart() };

const deployments = {
  Staging: 'staging',
  Beta: 'beta',
  Production: 'production',
} as const satisfies Record<string, Deployment>;

function chooseDeployment() {
  const current = Store.get('codePushDeployment', 'production');
  const options = Object.entries(deployments).map(([title, deployment]) => ({
    title,
    callback() {
      Store.set('codePushDeployment', deployment);
      Lib.Modals.alert('Restart the app to apply changes.', `Switching to CodePush ${title}`);
    },
  }));
  const text = `Current: ${current} ${Store.get('codePushLabel', '')}`;
  Lib.Modals.fork('Which Deployment?', text, options);
}

function serverSwitch(name: string, handle: ServerHandle, staging = ''): MenuItem {
  return {
    title: `${name}: ${handles[handle] ? 'Staging' : 'Production'}`,
    onPress() {
      if (!staging) return Lib.Modals.alert('This build has no staging server.', name);
      switchServer(handle, handles[handle] ? '' : staging);
    },
  };
}

function switchPrerelease() {
  handles.prereleaseMode = !handles.prereleaseMode;
  Store.set('prereleaseMode', handles.prereleaseMode);
  liveUpdate.restart();
}
