import { type PropsWithChildren, useEffect } from 'react';
import { dispatch, setStatus } from '../lib/actions';
import { Debug } from '../lib/Debug';
import { Lib } from '../lib/Lib';
import { LiveUpdateVersion } from '../lib/phone/LiveUpdateVersion';
import { Store } from '../lib/Store';
import { appState } from '../platform/appState';
import { liveUpdate, type UpdateStatus } from '../platform/liveUpdate';
import { performance, type Trace } from '../platform/performance';
import { platformName } from '../platform/platformName';

export type Deployment = 'production' | 'staging' | 'beta';

declare module '../lib/Store' {
  interface StoredValues {
    alreadyLaunched: boolean;
    codePushDeployment: Deployment;
    codePushLabel: string;
    cpVersion: string;
  }
}

const longAbsence = 15 * 60_000;
const shortNames = new Map<string, string>([
  ['staging', 'stag'],
  ['beta', 'beta'],
]);

const texts: Record<UpdateStatus, string | undefined> = {
  checking: 'Loading...',
  downloading: 'Downloading...',
  installing: 'Installing...',
  installed: 'Update installed!',
  up_to_date: 'Ready To GO!',
  error: undefined,
};

/** Downloads new versions of the app's script in the background. */
export function CodePush({ children }: PropsWithChildren) {
  useEffect(() => {
    const trace = performance.startTrace('codepush_process');
    trace.putMetric('updates', 0);
    trace.putMetric('errors', 0);
    if (Lib.Build.isDebug()) {
      trace.stop();
      dispatch(setStatus({ ready: true }));
      return;
    }

    const first = setTimeout(() => sync(trace), waitAtStart());
    let pausedAt = Date.now();
    let wasAway = false;
    const stopListening = appState.onChange((state) => {
      if (state !== 'active') pausedAt = Date.now();
      else if (wasAway && Date.now() - pausedAt > longAbsence) sync(trace);
      wasAway = state !== 'active';
    });
    return () => {
      clearTimeout(first);
      stopListening();
    };
  }, []);

  return children;
}

/** Returns for example "cp-stag-12" for the label "v12" of the staging deployment. */
const CodePushVersion = (deployment: Deployment, label: string) =>
  `cp-${shortNames.get(deployment) ?? 'prod'}-${label.replace('v', '')}`;

/** Developers get a new script at once, all other members at the next start. */
const getInstallMode = () => (Lib.Member.isDeveloper() ? 'now' : 'on_restart');

/** Returns how long to wait before the first update check. iPhones need time to render, most at the first start. */
function waitAtStart() {
  const isFirst = !Store.get('alreadyLaunched', false);
  if (isFirst) Store.set('alreadyLaunched', true);
  if (platformName !== 'ios') return 0;
  dispatch(setStatus({ message: 'Loading...' }));
  return isFirst ? 5000 : 2000;
}

function sync(trace: Trace) {
  const deployment = Store.get('codePushDeployment', 'production');
  Store.set('codePushDeployment', deployment);
  const label = Store.get('codePushLabel', 'v1');
  Store.set('codePushLabel', label);
  Store.set('cpVersion', CodePushVersion(deployment, label));

  const options = {
    deploymentKey: Lib.Build.get('LIVE_UPDATE_KEYS')?.[platformName]?.[deployment],
    install: getInstallMode(),
  } as const;
  const onProgress = (part: number) =>
    dispatch(setStatus({ message: `Updating ${Math.floor(part * 100)}%...` }));

  liveUpdate.sync(options, (status) => onStatus(status, trace, deployment), onProgress);
}

function onStatus(status: UpdateStatus, trace: Trace, deployment: Deployment) {
  Debug.log('CODEPUSH', status);
  dispatch(setStatus({ ready: true }));
  const message = texts[status];
  if (message) dispatch(setStatus({ message }));

  if (status === 'up_to_date') {
    const label = liveUpdate.runningLabel();
    if (label) Store.set('codePushLabel', label);
    trace.stop();
  } else if (status === 'installed') {
    trace.incrementMetric('updates', 1);
    trace.stop();
  } else if (status === 'error') {
    reportError(deployment);
    trace.incrementMetric('errors', 1);
    trace.stop();
  }
}

function reportError(deployment: Deployment) {
  const { manufacturer, model, memory_available } = Lib.Device.info;
  const member = Lib.Member.loggedIn() ? Lib.Member.current : undefined;
  Lib.Event.track('codepush_error', {
    manufacturer,
    model,
    memory_available,
    js_version: LiveUpdateVersion(),
    code_push_version: CodePushVersion(deployment, Store.get('codePushLabel', 'v1')),
    slug: Lib.Build.get('PROGRAM_ID'),
    build_version: Lib.Build.version(),
    member_id: member?.id ?? null,
    player_id: member?.player_id ?? null,
  });
}
