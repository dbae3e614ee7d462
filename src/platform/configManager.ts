import Constants from 'expo-constants';

/** Loads the configuration document that is shipped with this build. */
export interface ConfigManager {
  /** Calls back once: with the document as JSON text, or with what went wrong. */
  load(onText: (text: string) => void, onFailure: (error: Error) => void): void;
  /** Told once, when the member is restored or signed in. */
  environmentIsReady(): void;
}

export const ConfigManager: ConfigManager = {
  load(onText, onFailure) {
    const text = documentOfPage() ?? Constants.expoConfig?.extra?.configurationDocument;
    if (text) onText(text);
    else onFailure(new Error('This build has no configuration document'));
  },

  // No part of the phone waits for it today.
  environmentIsReady() {},
};

/** A web page may bring its own, so that one build serves every edition. */
const documentOfPage = () =>
  globalThis.document?.getElementById('configuration-document')?.textContent;
