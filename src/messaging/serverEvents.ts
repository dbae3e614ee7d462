/**
 * The events that the servers send over the realtime connection, and the channels that each of them arrives
 * on. Some are sent to two channels, because either may be missing.
 */
export const serverEvents = {
  message: ['member', 'device'],
  message_complete: ['member', 'device'],
  bonus_awarded: ['member', 'device'],
  reward: ['member', 'device'],
  redemption_complete: ['player', 'device'],
  onboarding_step_completed: ['player', 'device'],
  feature_flag_update: ['player', 'device'],
  elite_joined_via_purchase: ['player'],
  elite_onboarding_completed: ['player'],
  orbexa_challenge_completed: ['device'],
  orbexa_challenge_group_updated: ['device'],
  orbexa_challenge_group_completed: ['device'],
  orbexa_bonuses_updated: ['device'],
  new_installed_app: ['device'],
  installed_app_confirmed: ['device'],
} as const;

export type ServerEvent = keyof typeof serverEvents;
export type Channel = (typeof serverEvents)[ServerEvent][number];
