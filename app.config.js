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

// Android lets an app see only those other apps and kinds of links that it declares. There are offers for new
// apps every day, so ours declares all apps that members can start.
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
  // iOS needs separate files for italics.
  ios: { fonts: [regular, bold, italic, boldItalic] },
};

const androidBuild = (edition) => ({
  // Android 8. Older versions give all apps the same device ID, and this ID signs members in.
  minSdkVersion: 26,
  manifestQueries,
  enableMinifyInReleaseBuilds: true,
  enableShrinkResourcesInReleaseBuilds: true,
  usesCleartextTraffic: usesPlainHttp(edition.build),
});

/** Returns whether the app talks to servers without HTTPS. Only local servers may lack it. */
function usesPlainHttp({ local_remotes, ...build }) {
  const isPlain = (value) => JSON.stringify([value]).includes('"http://');
  const isLocal = Object.keys(build).some((name) => name.startsWith('use_local_') && build[name]);
  if (isLocal) return isPlain([build, local_remotes]);
  const plain = Object.keys(build).filter((name) => isPlain(build[name]));
  if (plain.length) throw new Error(`Use https addresses for real servers: ${plain.join(', ')}`);
  return false;
}

const sound = 'custom_jingle';
const notifications = {
  icon: './editions/notifications/icon.png',
  sounds: [`./editions/notifications/${sound}.wav`],
  enableBackgroundRemoteNotifications: true,
};

/** The texts that iPhones show when they ask for a permission. */
const permissionTexts = (app) => ({
  location: `${app} shows you offers near you, and pays you points for them.`,
  tracking: `${app} tells its sponsors which apps you got here. That is how you get your points for them.`,
  camera: `${app} opens the camera when a sponsor's page asks you for a picture.`,
  microphone: `${app} records sound when a sponsor's page asks you for a video.`,
  photos: `${app} lets you choose a picture when a sponsor's page asks you for one.`,
});

const locationOptions = (text) => ({
  isAndroidBackgroundLocationEnabled: locationAds.isIncluded,
  // By default, this follows the line above, but the app has no foreground service.
  isAndroidForegroundServiceEnabled: false,
  locationWhenInUsePermission: text,
  locationAlwaysPermission: text,
  locationAlwaysAndWhenInUsePermission: text,
  // The app never asks for it, but the App Store requires a text for everything that a package can do.
  motionUsagePermission: text,
});

/** Names the sound in the manifest. Otherwise, release builds would remove the file as unused. */
const keepSound = (config) =>
  withAndroidManifest(config, (android) => {
    const { addMetaDataItemToMainApplication, getMainApplicationOrThrow } = AndroidConfig.Manifest;
    const application = getMainApplicationOrThrow(android.modResults);
    addMetaDataItemToMainApplication(application, sound, `@raw/${sound}`, 'resource');
    return android;
  });

/** On Android, the option of `expo-localization` would take effect only at the second start. */
const keepLeftToRight = (config) =>
  withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['android:supportsRtl'] = 'false';
    return android;
  });

/** Removes the template's picture, so that the app starts with the edition's colour. */
const removeSplashPicture = (config) =>
  withAndroidStyles(config, (android) => {
    const { removeStylesItem } = AndroidConfig.Styles;
    android.modResults = removeStylesItem({
      xml: android.modResults,
      parent: { name: 'Theme.App.SplashScreen', parent: 'AppTheme' },
      name: 'android:windowBackground',
    });
    return android;
  });

// Android shows only the middle two thirds of an icon, so ours is scaled down to them.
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

/** The native settings of an edition: `EDITION=gridiron-universal npx expo …`. */
module.exports = ({ config }) => {
  const edition = readEdition();
  const { app_name, package_name, url_scheme, iso_scheme, colors, program_id } = edition.build;
  const icon = `./editions/icons/${program_id}.png`;
  const [background] = colors.split(',');
  const texts = permissionTexts(app_name);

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
      // The file of the messaging project. Without it, the app works but gets no push messages.
      googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
      adaptiveIcon: { foregroundImage: icon, backgroundColor: background },
      backgroundColor: background,
      permissions: [
        'com.google.android.gms.permission.AD_ID',
        'android.permission.PACKAGE_USAGE_STATS',
      ],
      // Packages add these permissions, but the app doesn't need them.
      blockedPermissions: [
        'android.permission.SYSTEM_ALERT_WINDOW',
        'android.permission.READ_EXTERNAL_STORAGE',
        'android.permission.WRITE_EXTERNAL_STORAGE',
      ],
      // Backups would contain the member's data.
      allowBackup: false,
    },
    ios: {
      bundleIdentifier: package_name,
      buildNumber: edition.build.version,
      scheme: iso_scheme,
      infoPlist: {
        // iOS tells the app only about these kinds of links, besides web links.
        LSApplicationQueriesSchemes: ['itms-apps', 'itms-appss', 'mailto', 'tel'],
        // Without these texts, the app crashes when a web page asks for the camera or the microphone.
        NSCameraUsageDescription: texts.camera,
        NSMicrophoneUsageDescription: texts.microphone,
        // The App Store requires this text, because a package is able to read the photo library.
        NSPhotoLibraryUsageDescription: texts.photos,
      },
    },
    // A live update runs only in the release for which it was made.
    runtimeVersion: { policy: 'nativeVersion' },
    // The app itself looks for live updates. After one that can't start, the phone looks for a newer one.
    updates: { checkAutomatically: 'ON_ERROR_RECOVERY' },
    web: { bundler: 'metro', output: 'single' },
    plugins: [
      ['expo-build-properties', { android: androidBuild(edition) }],
      // All texts are English, so phones in Arabic or Hebrew must not mirror the layout.
      ['expo-localization', { supportsRTL: false }],
      keepLeftToRight,
      ['expo-location', locationOptions(texts.location)],
      ['expo-tracking-transparency', { userTrackingPermission: texts.tracking }],
      ['expo-notifications', notifications],
      keepSound,
      removeSplashPicture,
      keepIconWhole,
      ['expo-font', fonts],
    ],
    extra: { configurationDocument: JSON.stringify(edition) },
  };
};
