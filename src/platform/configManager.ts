import Constants from 'expo-constants';

export interface ConfigManager {
  /** Returns the configuration document of this build as JSON text. */
  load(): string | undefined;
  /** Called once, when the member is restored or signed in. */
  environmentIsReady(): void;
}

export const ConfigManager: ConfigManager = {
  load: () => documentOfPage() ?? Constants.expoConfig?.extra?.configurationDocument,

  // No native module needs this event so far.
  environmentIsReady() {},
};

/** A web page can contain its own document, so that one build serves every edition. */
const documentOfPage = () =>
  globalThis.document?.getElementById('configuration-document')?.textContent;
