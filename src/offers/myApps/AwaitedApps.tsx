import type { ReactElement } from 'react';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { DidNotLoad } from '../../ui/DidNotLoad';

/** Stands in the place of the member's apps until they have come: a loader, or that they did not. */
export const AwaitedApps = ({ loader }: { loader: ReactElement }) =>
  Trigger.fired['OrbexaNetwork.getInstalledApps.complete'] ? (
    <DidNotLoad what="Your apps" onRetry={() => Lib.Orbexa.Install.index()} />
  ) : (
    loader
  );
