/*
 * Edits the favourites, their order and the feature flags directly in the member's record, where
 * other services find them.
 */
import { showProgress } from '../onboardingSteps';
import { refuse } from '../request';
import type { Routes } from '../routes';
import type { World } from '../world';

/** The member's favourite features and their order. */
export function register(routes: Routes, world: World): void {
  const features = routes.under('/api/v1/mentorix/features');

  // Each key becomes a route, and its object is merged into the feature. Fields that are not named
  // keep their value: remove leaves ask_to_favorite as it is.
  const changes = {
    add: { favorite: true, ask_to_favorite: false },
    remove: { favorite: false },
    ask: { ask_to_favorite: true },
    decline: { ask_to_favorite: false },
  };
  for (const [action, change] of Object.entries(changes)) {
    features.get(`/:slug/favorites/${action}`, ({ member, path }) => {
      const feature = member.record.features?.find(({ slug }) => slug === path.slug);
      // The refusal throws before anything is assigned, so an unknown slug changes nothing.
      Object.assign(feature ?? refuse(404, 'no such feature'), change);
    });
  }

  features.post('/save_order', ({ member, params }) => {
    // Only parameters with numeric names hold slugs. The names give just the sequence: slugs under
    // 3 and 7 get the positions 1 and 2. Features that are not listed keep their position.
    const order = Object.entries(params.all)
      .filter(([name]) => /^\d+$/.test(name))
      .map(([, slug]) => slug);
    for (const feature of member.record.features ?? []) {
      const index = order.indexOf(feature.slug);
      if (index >= 0) feature.position = index + 1;
    }
  });

  routes.post('/api/v1/feature_flags/set_tab_bar', ({ member, params }) => {
    world.setFlag(member, 'tab_bar', params.text('visibility'));
  });

  routes.control({
    name: 'set-flag',
    section: 'Member',
    title: 'Set a feature flag',
    fields: {
      name: ['onboarding_sub_feed', 'home_feed', 'skip_onboarding_prize', 'tab_bar', 'ad_joe_tile'],
      value: ['15', '10', '3', 'feed6', 'feed7', 'feed8', 'true', 'false', 'visible', 'hidden'],
    },
    run(member, values) {
      const value = values.text('value', '');
      // The words true and false become booleans, while a number such as 15 stays a string.
      const isBoolean = value === 'true' || value === 'false';
      world.setFlag(member, values.text('name'), isBoolean ? value === 'true' : value);
      showProgress(member);
      world.sendEvent(member, 'feature_flag_update', {});
      return member.record.feature_flags ?? [];
    },
  });
}
