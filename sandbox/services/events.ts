/*
 * Tells the app which event names to report and passes each reported event on. For the member whom
 * caller finds, an event is first recorded for targeting, then counted for bonuses, and last
 * counted for the contests.
 */
import type { Routes } from '../routes';
import type { World } from '../world';
import { countEvent } from './bonuses';
import { caller } from './caller';
import { countContestEvent } from './contests';
import { recordEvent } from './targeting';

/**
 * Each name gives two events, such as join_swap3_perks and join_swap3_perks_skipped, so the six
 * clubs add twelve names to the list.
 */
const CLUBS = ['tilestack', 'swap3', 'seek_find', 'fizz_pop', 'dauber', 'cardtable'];

/** The events that any service makes use of. The app sends no others. */
const ACCEPTED = [
  'article_read',
  'feed_trivia_round_end',
  'first_orbexa_install',
  'fist_bump',
  'orbexa_install',
  'survey_complete',
  'survey_complete_lucid',
  'trivia_round_end',
  'every_day_bonus',
  ...[1, 2, 3, 4, 5].map((day) => `every_day_bonus_${day}`),
  'login',
  'logout',
  'sticker_order_complete',
  'test_onboarding',
  'onboarding_feed_elite2',
  'onboarding_feed_elite3',
  ...CLUBS.flatMap((name) => [`join_${name}_perks`, `join_${name}_perks_skipped`]),
];

/** Counts what members do, as the app reports it. */
export function register(routes: Routes, world: World): void {
  const events = routes.under('/events/api/v1');

  events.get('/whitelist/clean.json', () => ACCEPTED);

  events.post('/track.json', (call) => {
    const member = caller(call);
    const name = call.params.text('name');
    recordEvent(member, name);
    countEvent(world, member, name);
    countContestEvent(member, name);
  });
}
