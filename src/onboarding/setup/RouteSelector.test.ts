/*
 * Puts the program and the member of each case on the shared Lib and compares the screen that
 * RouteSelector.next picks for them.
 */
import { Lib } from '../../lib/Lib';
import type { MemberRecord } from '../../lib/records/memberRecords';
import { type RootScreen, RouteSelector } from './RouteSelector';

/**
 * Builds the list of names and values that a member record carries. A case passes what it changes,
 * so flags('hidden') keeps 'feed7' and '2'.
 */
const flags = (demographics: string, homeFeed = 'feed7', subFeed = '2') =>
  Object.entries({
    demographics_question_tile: demographics,
    home_feed: homeFeed,
    onboarding_sub_feed: subFeed,
    skip_onboarding_prize: false,
  }).map(([name, value]) => ({ name, value }));
const asked = { id: 1, feature_flags: flags('visible') };

// The first check that applies decides, so the order of the checks matters: the disabled nobody
// stops at the anonymous check, while the disabled developer passes on to the question about
// gender. Rows without a slug use a program that needs no team.
test.each<[string, MemberRecord, RootScreen, string?]>([
  ['nobody', { anonymous: true, disabled: true }, 'TechnicalDifficulties'],
  ['a disabled member', { ...asked, disabled: true }, 'MemberDisabled'],
  ['a disabled developer', { ...asked, disabled: true, developer: true }, 'GenderPicker'],
  ['a member without a team', asked, 'TeamPicker', 'gridiron-universal'],
  [
    'a member with a team',
    { ...asked, sports_team: 'nfl-a' },
    'GenderPicker',
    'gridiron-universal',
  ],
  ['a new member', asked, 'GenderPicker'],
  ['a member with a gender', { ...asked, gender: 'female' }, 'AgePicker'],
  ['a member who is not asked', { id: 1, feature_flags: flags('hidden') }, 'Navigator'],
  [
    'a member without a goal',
    { id: 1, feature_flags: flags('hidden', 'feed8', '10') },
    'GiftCardPicker',
  ],
])('%s starts at the right screen', (_case, member, screen, slug = 'gleam-play') => {
  Lib.Program.current = { slug };
  Lib.Member.current = member;
  // Cleared for each case, because the cases share Lib.
  Lib.Mentorix.feedAssignment = null;
  expect(RouteSelector.next()).toBe(screen);
});
