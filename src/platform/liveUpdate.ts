import * as Updates from 'expo-updates';
import { reloadApp } from './reloadApp';

export type UpdateStatus =
  'checking' | 'downloading' | 'installing' | 'installed' | 'up_to_date' | 'error';

export interface UpdateOptions {
  /** The update channel. */
  deploymentKey?: string;
  /** Whether an update is applied at once or at the next restart. */
  install: 'now' | 'on_restart';
}

/** Live updates: new versions of the app's JavaScript between two releases in the stores. */
export interface LiveUpdate {
  /** Looks for an update and installs it. It never rejects: the last status is the outcome. */
  sync(
    options: UpdateOptions,
    onStatus: (status: UpdateStatus) => void,
    onProgress?: (receivedPart: number) => void,
  ): Promise<void>;
  /** Returns the label of the running update, such as "v12". Undefined without an update. */
  runningLabel(): string | undefined;
  restart(): Promise<void>;
}

export const liveUpdate: LiveUpdate = {
  async sync({ deploymentKey, install }, onStatus, onProgress) {
    // A build without an update server is always up to date.
    if (!Updates.isEnabled) return onStatus('up_to_date');

    const progress = Updates.addUpdatesStateChangeListener(({ context }) => {
      if (context.isDownloading) onProgress?.(context.downloadProgress);
    });
    try {
      onStatus('checking');
      // As a request header, the key would keep the app from restarting itself until there is an update for it.
      if (deploymentKey) await Updates.setExtraParamAsync('deployment', deploymentKey);
      // If the running update was withdrawn, the phone goes back to the script of the release.
      const { isAvailable, isRollBackToEmbedded } = await Updates.checkForUpdateAsync();
      if (!isAvailable && !isRollBackToEmbedded) return onStatus('up_to_date');

      onStatus('downloading');
      await Updates.fetchUpdateAsync();
      onStatus('installed');
      if (install === 'now') await Updates.reloadAsync();
    } catch {
      onStatus('error');
    } finally {
      progress.remove();
    }
  },

  runningLabel() {
    const { metadata } = Updates.manifest as { metadata?: { label?: string } };
    return metadata?.label;
  },

  // Builds without an update server need another way to restart.
  restart: () => (Updates.isEnabled ? Updates.reloadAsync() : reloadApp()),
};
