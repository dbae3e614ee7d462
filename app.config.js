require('tsx/cjs');
const { writeFileSync } = require('node:fs');
const { join } = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withDangerousMod,
} = require('expo/config-plugins');
const { readEdition } = require('./editions/readEdition');
const { version } = require('./package.json');
const { locationAds } = require('./src/platform/locationAds');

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
  // Android 8: before it, all apps read the same device id, and that id signs a member in.
  minSdkVersion: 26,
  manifestQueries,
  enableMinifyInReleaseBuilds: true,
  enableShrinkResourcesInReleaseBuilds: true,
  usesCleartextTraffic: namesPlainHttp(edition),
});

/** Only a build against local servers may talk to them in plain HTTP. */
function namesPlainHttp({ build: { local_remotes, ...build }, ...rest }) {
  const isLocal = Object.keys(build).some((name) => name.startsWith('use_local_') && build[name]);
  return JSON.stringify([build, rest, isLocal && local_remotes]).includes('"http://');
}

const sound = 'custom_jingle';
const notifications = {
  icon: './editions/notifications/icon.png',
  sounds: [`./editions/notifications/${sound}.wav`],
  enableBackgroundRemoteNotifications: true,
};

/** What an iPhone says when it asks the member. */
const questions = (app) => ({
  location: `${app} shows you offers near you, and pays you points for them.`,
  tracking: `${app} tells its sponsors which apps you got here. That is how you get your points for them.`,
  camera: `${app} opens the camera when a sponsor's page asks you for a picture.`,
  microphone: `${app} records sound when a sponsor's page asks you for a video.`,
  photos: `${app} lets you choose a picture when a sponsor's page asks you for one.`,
});

const locationOf = (question) => ({
  isAndroidBackgroundLocationEnabled: locationAds.isBound,
  // On by itself with the background; nothing of ours runs as such a service.
  isAndroidForegroundServiceEnabled: false,
  locationWhenInUsePermission: question,
  locationAlwaysPermission: question,
  locationAlwaysAndWhenInUsePermission: question,
  // Never asked, but the store wants a text for all that the package can do.
  motionUsagePermission: question,
});

/** Release builds drop files that only the app's script names, unless the manifest names them too. */
const keepSound = (config) =>
  withAndroidManifest(config, (android) => {
    const { addMetaDataItemToMainApplication, getMainApplicationOrThrow } = AndroidConfig.Manifest;
    const application = getMainApplicationOrThrow(android.modResults);
    addMetaDataItemToMainApplication(application, sound, `@raw/${sound}`, 'resource');
    return android;
  });

/** The app begins on its own ground, where the template has a picture of its own. */
const keepGround = (config) =>
  withAndroidStyles(config, (android) => {
    const { removeStylesItem } = AndroidConfig.Styles;
    android.modResults = removeStylesItem({
      xml: android.modResults,
      parent: { name: 'Theme.App.SplashScreen', parent: 'AppTheme' },
      name: 'android:windowBackground',
    });
    return android;
  });

// Android cuts an icon down to its middle two thirds: ours fills just these.
const launcherIcon = `<?xml version="1.0" encoding="utf-8"?>
<adaptive-icon xmlns:android="http://schemas.android.com/apk/res/android">
  <background android:drawable="@color/iconBackground"/>
  <foreground>
    <inset android:drawable="@mipmap/ic_launcher_foreground" android:inset="16.7%"/>
  </foreground>
</adaptive-icon>
`;

const keepIconWhole = (config) =>
  withDangerousMod(config, [
    'android',
    (android) => {
      const { platformProjectRoot } = android.modRequest;
      const folder = join(platformProjectRoot, 'app/src/main/res/mipmap-anydpi-v26');
      for (const name of ['ic_launcher', 'ic_launcher_round']) {
        writeFileSync(join(folder, `${name}.xml`), launcherIcon);
      }
      return android;
    },
  ]);

/** The app's identity on the phone follows the edition: `EDITION=gridiron-universal npx expo …`. */
module.exports = ({ config }) => {
  const edition = readEdition();
  const { app_name, package_name, url_scheme, iso_scheme, colors, program_id } = edition.build;
  const icon = `./editions/icons/${program_id}.png`;
  const [ground] = colors.split(',');
  const asks = questions(app_name);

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
      versionCode: Number(edition.build.version),
      // Of the messaging project. Without this file the app works, and gets no push messages.
      googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
      adaptiveIcon: { foregroundImage: icon, backgroundColor: ground },
      backgroundColor: ground,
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
      buildNumber: edition.build.version,
      scheme: iso_scheme,
      infoPlist: {
        // An iPhone tells only about these kinds of links, besides those of the web.
        LSApplicationQueriesSchemes: ['itms-apps', 'itms-appss', 'mailto', 'tel'],
        // Without these, a page that asks ends the app.
        NSCameraUsageDescription: asks.camera,
        NSMicrophoneUsageDescription: asks.microphone,
        // The App Store asks for it, because a package is able to read the photo library.
        NSPhotoLibraryUsageDescription: asks.photos,
      },
    },
    web: { bundler: 'metro', output: 'single' },
    plugins: [
      ['expo-build-properties', { android: androidBuild(edition) }],
      ['expo-location', locationOf(asks.location)],
      ['expo-tracking-transparency', { userTrackingPermission: asks.tracking }],
      ['expo-notifications', notifications],
      keepSound,
      keepGround,
      keepIconWhole,
      ['expo-font', fonts],
    ],
    extra: { configurationDocument: JSON.stringify(edition) },
  };
};
