import type { ReactElement } from 'react';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { DidNotLoad } from '../../ui/DidNotLoad';

/** Shown until the member's apps are loaded: a loader, or "Try Again" after a failure. */
export const LoadingApps = ({ loader }: { loader: ReactElement }) =>
  Trigger.fired['OrbexaNetwork.getInstalledApps.complete'] ? (
    <DidNotLoad what="Your apps" onRetry={() => Lib.Orbexa.Install.index()} />
  ) : (
    loader
  );
