/** The name under which the phone starts this app, and the version of its JavaScript. */
export const AppManifest = {
  name: 'SevrinReact',
  majorVersion: 5,
  minorVersion: 1,
};
