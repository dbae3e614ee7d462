import { useEffect, useRef, useState } from 'react';
import { Lib } from '../../lib/Lib';
import type { NativeAdContent } from '../../platform/nativeAds';
import { AdEvents } from './AdEvents';

interface Card {
  /** The current ad. It is kept while the next one loads. */
  ad?: NativeAdContent;
  token?: string;
  /** The reason why no ad was loaded. */
  error?: string;
  isLoading: boolean;
}

/** The state of an ad card. It tracks all events and pays for each ad after the first attempt. */
export function useNativeAd(noReward: boolean) {
  const [placementData] = useState(findPlacement);
  const [card, setCard] = useState<Card>({ isLoading: true });
  const isFirst = useRef(true);
  const { ad, token } = card;

  const track = (names: readonly string[], data: object) => {
    for (const name of names) AdEvents.track(name, { ...placementData, ...adData, ...data });
  };
  const trackRequest = () => track(['ad_requested', 'ad_opportunity'], { ad_token: 'missing' });
  const trackShown = (...names: string[]) => track(names, { ad_token: token, ad });
  // biome-ignore lint/correctness/useExhaustiveDependencies: requests the first ad once
  useEffect(trackRequest, []);

  return {
    ...card,
    placement: placementData.placement,

    onLoad(next: NativeAdContent, ad_token: string) {
      track(['ad_loaded', 'ad_presented'], { ad_token, ad: next, last_loaded_ad: ad });
      track(['ad_impression'], { ad_token, ad: next });
      if (!isFirst.current && !noReward) payForAd();
      isFirst.current = false;
      setCard({ ad: next, token: ad_token, isLoading: false });
    },
    onFail(error: string) {
      track(['ad_load_failed'], { error });
      track(['ad_failure'], { reason: 'load failed', error });
      isFirst.current = false;
      setCard({ error, isLoading: false });
    },
    onClick: () => trackShown('ad_clicked', 'ad_engagement'),
    onLeaveApp: () => trackShown('ad_leave_app'),

    /** Runs when the member requests the next ad. */
    onNext() {
      Lib.Event.track('user_load_next_ad', { ...placementData, ...adData, current_ad: ad ?? null });
      setCard({ ...card, isLoading: true });
      trackRequest();
    },
  };
}

const adData = {
  mediator: 'orbexa',
  mediation_key: 'loadmore-native-1',
  ad_network: 'facebookads',
  ad_type: 'native',
  ad_model: 'none',
};

function findPlacement() {
  const usual = AdEvents.placement('facebookads', 'LOADMORE_NATIVE_1');
  const placement = usual || AdEvents.placement('facebookads', 'FB_NATIVE_FALLBACK');
  return {
    placement_key: usual ? 'LOADMORE_NATIVE_1' : 'FB_NATIVE_FALLBACK',
    placement: placement || (Lib.Build.get('NATIVE_AD_PLACEMENT') ?? ''),
  };
}

function payForAd() {
  Lib.Reward.grant(Lib.RandomReward.rand(3), {
    exp: 'none',
    notes: 'Exploring new things (FBNA)',
    point_type: 'native_ads',
    graceful: true,
  });
}
