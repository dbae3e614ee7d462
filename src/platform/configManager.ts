import Constants from 'expo-constants';

export interface ConfigManager {
  /** The configuration document that is shipped with this build, as JSON text. */
  load(): string | undefined;
  /** Told once, when the member is restored or signed in. */
  environmentIsReady(): void;
}

export const ConfigManager: ConfigManager = {
  load: () => documentOfPage() ?? Constants.expoConfig?.extra?.configurationDocument,

  // No part of the phone waits for it today.
  environmentIsReady() {},
};

/** A web page may bring its own, so that one build serves every edition. */
const documentOfPage = () =>
  globalThis.document?.getElementById('configuration-document')?.textContent;
