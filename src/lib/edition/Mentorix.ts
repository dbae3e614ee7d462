import { Debug } from '../Debug';
import { Lib } from '../Lib';
import type { MemberRecord } from '../records/memberRecords';
import { toPoints } from '../records/points';
import { pathSegment } from '../server/pathSegment';

export type HomeRoute = 'home_feed6' | 'home_feed8' | 'onboarding_completion' | 'tabs';

const tag = 'mentorix_helper';

/** Reads the member's feature flags, which decide about the home feed and its features. */
export const Mentorix = {
  feedAssignment: null as string | null,

  add: (slug: string) => favorite(slug, 'add'),
  remove: (slug: string) => favorite(slug, 'remove'),
  ask: (slug: string) => favorite(slug, 'ask'),
  decline: (slug: string) => favorite(slug, 'decline'),

  saveOrder: (slugs: readonly string[]) =>
    Lib.Remote.post('/api/v1/mentorix/features/save_order', slugs),
  setTabs: (visibility: unknown) =>
    Lib.Remote.post('/api/v1/feature_flags/set_tab_bar', { visibility }),

  /** A missing flag has the value "unknown", so it counts as set. */
  getFeatureFlagValue(name: string): unknown {
    if (!name) throw new Error('Missing argument for Mentorix.getFeatureFlagValue()');
    const flag = flagOf(Lib.Member.current, name);
    return flag ? flag.value : 'unknown';
  },

  setFeatureFlagValue(name: string, value: string | true) {
    if (!name || !value) {
      throw new Error('Missing arguments for Mentorix.setFeatureFlagValue()');
    }
    const member = Lib.Member.current;
    const flag = flagOf(member, name);
    if (!flag) throw new Error('feature_flag not found');
    const feature_flags = member.feature_flags?.map((one) =>
      one === flag ? { ...flag, value } : one,
    );
    Lib.Member.set({ ...member, feature_flags });
    if (name === 'tab_bar') Mentorix.setTabs(value);
  },

  /** Returns "8.15" for home feed 8 with onboarding 15. The value is kept until the app restarts. */
  getFeedAssignment(): string {
    if (!Mentorix.feedAssignment || Mentorix.feedAssignment === 'n.unknown') {
      const homeFeed = Mentorix.getFeatureFlagValue('home_feed');
      const subFeed = Mentorix.getFeatureFlagValue('onboarding_sub_feed');
      Mentorix.feedAssignment =
        typeof homeFeed === 'string' ? `${homeFeed.slice(-1)}.${subFeed}` : '1.0';
      Debug.log(tag, 'getFeedAssignment', Mentorix.feedAssignment);
    }
    return Mentorix.feedAssignment;
  },

  /** Decides which home screen the member should have now, from the flags and their progress. */
  getHomeRoute(member: MemberRecord = Lib.Member.current): HomeRoute {
    const homeFeed = flagOf(member, 'home_feed')?.value;
    if (Lib.Feature.iosPrerelease()) return 'home_feed6';
    if (homeFeed === 'feed7') return 'tabs';
    if (homeFeed !== 'feed8') return 'home_feed6';

    const redemptions = [member.redemption_count, Lib.Targeting.data?.redemption_count];
    const hasRedeemed = redemptions.some((count) => toPoints(count) > 0);
    if (hasRedeemed || Mentorix.getFeatureFlagValue('skip_onboarding_prize') === true) {
      return 'tabs';
    }
    const isComplete =
      Lib.Member.allOnboardingStepsComplete() && Lib.Member.hasMetPointsThreshold();
    return isComplete ? 'onboarding_completion' : 'home_feed8';
  },
};

const flagOf = (member: MemberRecord, flagName: string) =>
  member.feature_flags?.find(({ name }) => name === flagName);

function favorite(slug: string, change: string) {
  return Lib.Remote.get(`/api/v1/mentorix/features/${pathSegment(slug)}/favorites/${change}`);
}
