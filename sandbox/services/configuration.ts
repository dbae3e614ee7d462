import { readEdition } from '../../editions/readEdition';
import { version } from '../../package.json';
import { POINTS_PER_DOLLAR } from '../catalog/prizes';
import { refuse } from '../request';
import type { Routes } from '../routes';

/** The settings that the app loads independently of its member. */
export function register(routes: Routes): void {
  routes.get('/programs/:slug/config/runtime.json', ({ known, params, path }) => {
    params.text('api_key');
    edition(path.slug);
    return {
      features: {
        fullstory: false,
        custom_offer_fill_images: true,
        reward_test_app_transition: true,
      },
      point_values: {
        daily_goal: 5000,
        daily_goal_bonus: 500,
        redeem_points_per_dollar: POINTS_PER_DOLLAR,
        recruit: 45_000,
        random_reward_avg_article: 5,
        random_reward_avg_high5: 10,
        random_reward_avg_webview: 5,
      },
      mobile_app: { min_version: '3.0.0', current_version: version },
      // The IDs of this app at partners.
      adjoe: { app_token: 'sandbox' },
      zendesk: { 'android-app_id': 'sandbox', 'android-client_id': 'sandbox' },
      facebookads: { LOADMORE_NATIVE_1: 'sandbox_1', FB_NATIVE_FALLBACK: 'sandbox_2' },
      ...(known?.maintenance && { system_maintenance: known.maintenance }),
    };
  });

  routes.get('/programs/:slug/itunes_data.json', () => ({ results: [{ version }] }));

  // Returns the public IP address of the device.
  routes.get(
    '/echo',
    () => new Response('127.0.0.1', { headers: { 'Content-Type': 'text/plain' } }),
  );

  routes.control({
    name: 'maintenance',
    section: 'Servers',
    title: 'Start or end maintenance',
    fields: { text: 'We are making the app better. Please come back in an hour.' },
    run(member, values) {
      member.maintenance = member.maintenance ? '' : values.text('text', 'Down for maintenance');
      return { maintenance: member.maintenance };
    },
  });
}

/** The record of an edition. Its path matches many others, so it is registered last. */
export function registerEditions(routes: Routes): void {
  routes.get('/:slug.json', ({ path: { slug = '' } }) => {
    const { package_name, app_name, app_store_id } = edition(slug).build;
    return {
      first_name: app_name.split(' ')[0],
      android_app_link: `market://details?id=${package_name}`,
      ios_app_link: `itms-apps://apps.apple.com/app/id${app_store_id}`,
    };
  });
}

/** Returns the configuration document of an edition, with addresses of this server. */
export function edition(slug?: string, origin?: string) {
  try {
    return readEdition(slug, origin);
  } catch {
    refuse(404, 'no such program');
  }
}
