import * as Updates from 'expo-updates';
import { reloadApp } from './reloadApp';

export type UpdateStatus =
  'checking' | 'downloading' | 'installing' | 'installed' | 'up_to_date' | 'error';

export interface UpdateOptions {
  /** The deployment to follow. */
  deploymentKey?: string;
  /** Whether a new package runs at once or from the next restart on. */
  install: 'now' | 'on_restart';
}

/** New versions of the app's script, between two releases in the stores. */
export interface LiveUpdate {
  /** Brings the app up to date. Never rejects: its last status tells how it went. */
  sync(
    options: UpdateOptions,
    onStatus: (status: UpdateStatus) => void,
    onProgress?: (receivedPart: number) => void,
  ): Promise<void>;
  /** Such as "v12"; missing while the script of the installation runs. */
  runningLabel(): string | undefined;
  restart(): Promise<void>;
}

export const liveUpdate: LiveUpdate = {
  async sync({ deploymentKey, install }, onStatus, onProgress) {
    // Without an update server there is nothing newer.
    if (!Updates.isEnabled) return onStatus('up_to_date');

    const progress = Updates.addUpdatesStateChangeListener(({ context }) => {
      if (context.isDownloading) onProgress?.(context.downloadProgress);
    });
    try {
      onStatus('checking');
      if (deploymentKey) {
        Updates.setUpdateRequestHeadersOverride({ 'expo-channel-name': deploymentKey });
      }
      const { isAvailable } = await Updates.checkForUpdateAsync();
      if (!isAvailable) return onStatus('up_to_date');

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

  // Builds without an update server can't do it the first way.
  restart: () => (Updates.isEnabled ? Updates.reloadAsync() : reloadApp()),
};
