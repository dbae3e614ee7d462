/** What this app is called by the phone, and the version of its script. */
export const AppManifest = {
  name: 'SevrinReact',
  majorVersion: 5,
  minorVersion: 1,
};
