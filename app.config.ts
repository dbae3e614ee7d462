import type { ConfigContext, ExpoConfig } from 'expo/config';
import { readEdition } from './editions/readEdition';

/** The app's identity on the phone follows the edition: `EDITION=gleam-play npx expo …`. */
export default ({ config }: ConfigContext): ExpoConfig => {
  const edition = readEdition();
  const { app_name, package_name, url_scheme, colors, program_id } = edition.build;
  const [color] = colors.split(',');

  return {
    ...config,
    name: app_name,
    slug: program_id,
    version: '3.45.1',
    scheme: url_scheme,
    orientation: 'portrait',
    platforms: ['android', 'ios', 'web'],
    icon: `./editions/icons/${program_id}.png`,
    android: {
      package: package_name,
      adaptiveIcon: {
        foregroundImage: `./editions/icons/${program_id}.png`,
        backgroundColor: color,
      },
    },
    ios: { bundleIdentifier: package_name },
    web: { bundler: 'metro', output: 'single' },
    extra: { configurationDocument: JSON.stringify(edition) },
  };
};
