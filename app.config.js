require('tsx/cjs');
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');
const { readEdition } = require('./editions/readEdition');
const { version } = require('./package.json');

// Android tells an app only about the apps and kinds of links that it has declared. Offers name new
// apps every day, so ours declares all that members can start.
const view = (scheme) => ({ action: 'VIEW', data: { scheme } });
const manifestQueries = {
  intent: [
    { action: 'MAIN', category: ['LAUNCHER'] },
    ...['https', 'http', 'market', 'mailto', 'tel'].map(view),
  ],
};

const figtree = 'node_modules/@expo-google-fonts/figtree';
const regular = `${figtree}/400Regular/Figtree_400Regular.ttf`;
const bold = `${figtree}/700Bold/Figtree_700Bold.ttf`;
const italic = `${figtree}/400Regular_Italic/Figtree_400Regular_Italic.ttf`;
const boldItalic = `${figtree}/700Bold_Italic/Figtree_700Bold_Italic.ttf`;
const fonts = {
  android: {
    fonts: [
      {
        fontFamily: 'Figtree',
        fontDefinitions: [
          { path: regular, weight: 400 },
          { path: bold, weight: 700 },
        ],
      },
    ],
  },
  // An iPhone slants no letters by itself.
  ios: { fonts: [regular, bold, italic, boldItalic] },
};

const androidBuild = (edition) => ({
  manifestQueries,
  enableMinifyInReleaseBuilds: true,
  enableShrinkResourcesInReleaseBuilds: true,
  // Only a build against local servers may talk to them in plain HTTP.
  usesCleartextTraffic: JSON.stringify(edition).includes('"http://'),
});

const sound = 'custom_jingle';
const notifications = {
  icon: './editions/notifications/icon.png',
  sounds: [`./editions/notifications/${sound}.wav`],
  enableBackgroundRemoteNotifications: true,
};

// What an iPhone says when it asks the member.
const forLocation = '$(PRODUCT_NAME) shows you offers near you, and pays you points for them.';
const forTracking =
  '$(PRODUCT_NAME) tells its sponsors which apps you got here. That is how you get your points for them.';

const location = {
  isAndroidBackgroundLocationEnabled: true,
  // On by itself with the background; nothing of ours runs as such a service.
  isAndroidForegroundServiceEnabled: false,
  locationWhenInUsePermission: forLocation,
  locationAlwaysPermission: forLocation,
  locationAlwaysAndWhenInUsePermission: forLocation,
};

/** Release builds drop files that only the app's script names, unless the manifest names them too. */
const keepSound = (config) =>
  withAndroidManifest(config, (android) => {
    const { addMetaDataItemToMainApplication, getMainApplicationOrThrow } = AndroidConfig.Manifest;
    const application = getMainApplicationOrThrow(android.modResults);
    addMetaDataItemToMainApplication(application, sound, `@raw/${sound}`, 'resource');
    return android;
  });

/** The app's identity on the phone follows the edition: `EDITION=gridiron-universal npx expo …`. */
module.exports = ({ config }) => {
  const edition = readEdition();
  const { app_name, package_name, url_scheme, iso_scheme, colors, program_id } = edition.build;
  const icon = `./editions/icons/${program_id}.png`;

  return {
    ...config,
    name: app_name,
    slug: program_id,
    version,
    scheme: url_scheme,
    orientation: 'portrait',
    platforms: ['android', 'ios', 'web'],
    icon,
    android: {
      package: package_name,
      // Of the messaging project. Without this file the app works, and gets no push messages.
      googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
      adaptiveIcon: { foregroundImage: icon, backgroundColor: colors.split(',')[0] },
      permissions: [
        'com.google.android.gms.permission.AD_ID',
        'android.permission.PACKAGE_USAGE_STATS',
      ],
      // Packages ask for these, and nothing of ours needs them.
      blockedPermissions: [
        'android.permission.SYSTEM_ALERT_WINDOW',
        'android.permission.READ_EXTERNAL_STORAGE',
        'android.permission.WRITE_EXTERNAL_STORAGE',
      ],
      // A backup would hold the member's record.
      allowBackup: false,
    },
    ios: {
      bundleIdentifier: package_name,
      scheme: iso_scheme,
      // An iPhone tells only about these kinds of links, besides those of the web.
      infoPlist: { LSApplicationQueriesSchemes: ['itms-apps', 'itms-appss', 'mailto', 'tel'] },
    },
    web: { bundler: 'metro', output: 'single' },
    plugins: [
      ['expo-build-properties', { android: androidBuild(edition) }],
      ['expo-location', location],
      ['expo-tracking-transparency', { userTrackingPermission: forTracking }],
      ['expo-notifications', notifications],
      keepSound,
      ['expo-font', fonts],
    ],
    extra: { configurationDocument: JSON.stringify(edition) },
  };
};
