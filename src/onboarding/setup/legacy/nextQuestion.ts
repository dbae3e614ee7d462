import { DifferenceGame } from '../../../account/DifferenceGame';
import { ABTest } from '../../../lib/edition/ABTest';
import { Lib } from '../../../lib/Lib';
import { Store } from '../../../lib/Store';
import { chooseFirstCard } from '../../feed/steps/chooseFirstCard';

export type Question = 'age and gender' | 'club';

/** Returns the next open question for the member, if there is any. */
export function nextQuestion(): Question | undefined {
  const { Member, Program, Targeting } = Lib;
  const { birthday, gender, birth_year } = Member.current;
  const isAdvertised = Targeting.data?.attribution?.media_source === 'Facebook Ads';
  if (!isAdvertised && !(birthday && gender && birth_year)) return 'age and gender';

  const { slug } = Program.current;
  if (!slug || !DifferenceGame.isDifferenceGame(slug) || DifferenceGame.hasFiredAnyJoinEvent()) {
    return undefined;
  }
  if (joinedBefore('2015-01-30')) joinClub(slug);
  else if (!DifferenceGame.hasFiredAnySkipEvent()) return 'club';
  return undefined;
}

export function joinClub(slug?: string) {
  DifferenceGame.trackEvent(slug);
  DifferenceGame.target(slug);
}

/** Chooses the member's home feed and opens it. */
export function enterHome() {
  const { Router } = Lib;
  const feed = feedOfMember();
  Router.homeRoute = feed ?? 'tab_navigator';
  if (!feed) chooseFirstCard();
  Router.goHome();
}

/** Returns the member's older home feed, or undefined for members who have the tabs. */
function feedOfMember(): string | undefined {
  const { Feature, Member } = Lib;
  if (Member.age() > 7 && joinedBefore('2018-03-15')) return undefined;
  if (Feature.iosPrerelease()) return 'home_feed0';
  if (Member.isDeveloper()) return 'home_feed7';
  const variant = ABTest.run('onboarding', [{ weight: 1, value: 'home2/home_feed6' }]);
  if (variant.includes('home2')) return variant.split('/')[1] ?? 'home_feed1';
  // Members who got another variant in an earlier version continue with the older onboarding.
  if (!Store.get('opted_out_of_onboarding', false) && Member.elite_allowed()) {
    Member.onboarding = true;
  }
  return undefined;
}

const joinedBefore = (day: string) => {
  const { player_created_at } = Lib.Member.current;
  return player_created_at !== undefined && player_created_at < day;
};
