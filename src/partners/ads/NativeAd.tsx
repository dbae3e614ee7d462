import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import {
  type NativeAdContent,
  type NativeAdHandle,
  NativeAdMedia,
  NativeAdView,
} from '../../platform/nativeAds';
import { Avatar } from '../../ui/Avatar';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Ion } from '../../ui/icons/Ion';
import { Loader } from '../../ui/Loader';
import { onPage } from '../../ui/onPage';
import { Text } from '../../ui/Text';
import { AdEvents } from './AdEvents';

interface Props {
  /** The member can't go on to the next ad. */
  noLoadMore?: boolean;
  /** Ads earn nothing. */
  noReward?: boolean;
  noImage?: boolean;
}

interface Shown {
  ad: NativeAdContent;
  token: string;
}

/** An ad in the look of the app. Each one after the first earns a few points. */
export function NativeAd({ noLoadMore = false, noReward = false, noImage = false }: Props) {
  const [place] = useState(findPlace);
  const [shown, setShown] = useState<Shown>();
  const [isLoading, setLoading] = useState(true);
  const [error, setError] = useState('');
  const hasLoaded = useRef(false);
  const view = useRef<NativeAdHandle>(null);

  const track = (names: string[], data: object) => {
    for (const name of names) AdEvents.track(name, { ...place, ...adData, ...data });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first ad
  useEffect(() => track(requested, { ad_token: 'missing' }), []);

  const load = (ad: NativeAdContent, token: string) => {
    const about = { ad_token: token, ad };
    track(['ad_loaded', 'ad_presented'], { ...about, last_loaded_ad: shown?.ad });
    track(['ad_impression'], about);
    if (hasLoaded.current && !noReward) payForAd();
    hasLoaded.current = true;
    setShown({ ad, token });
    setLoading(false);
  };
  const fail = (reason: string) => {
    track(['ad_load_failed'], { error: reason });
    track(['ad_failure'], { reason: 'load failed', error: reason });
    hasLoaded.current = true;
    setShown(undefined);
    setError(reason);
    setLoading(false);
  };
  const loadNext = () => {
    Lib.Event.track('user_load_next_ad', { ...place, ...adData, current_ad: shown?.ad ?? null });
    setLoading(true);
    view.current?.loadNext();
    track(requested, { ad_token: 'missing' });
  };
  const about = { ad_token: shown?.token, ad: shown?.ad };

  return (
    <View style={styles.card}>
      <NativeAdView
        ref={view}
        placement={place.placement}
        onLoad={load}
        onFail={fail}
        onClick={() => track(['ad_clicked', 'ad_engagement'], about)}
        onLeaveApp={() => track(['ad_leave_app'], about)}
      >
        {isLoading && <Loader style={styles.loader} />}
        {!isLoading && !shown && <NoAd error={error} />}
        {!isLoading && shown && (
          <Ad ad={shown.ad} noImage={noImage} onPress={() => view.current?.act()} />
        )}
      </NativeAdView>
      {!isLoading && (!shown || !noLoadMore) && <LoadNextAd onPress={loadNext} />}
    </View>
  );
}

export const NativeAdScreen = onPage(NativeAd);

const requested = ['ad_requested', 'ad_opportunity'];

const adData = {
  mediator: 'orbexa',
  mediation_key: 'loadmore-native-1',
  ad_network: 'facebookads',
  ad_type: 'native',
  ad_model: 'none',
};

function findPlace() {
  const usual = AdEvents.placement('facebookads', 'LOADMORE_NATIVE_1');
  const placement = usual || AdEvents.placement('facebookads', 'FB_NATIVE_FALLBACK');
  return {
    placement_key: usual ? 'LOADMORE_NATIVE_1' : 'FB_NATIVE_FALLBACK',
    placement: placement || (Lib.Build.get('NATIVE_AD_PLACEMENT') ?? ''),
  };
}

function payForAd() {
  Lib.Reward.create(Lib.RandomReward.rand(3), {
    exp: 'none',
    notes: 'Exploring new things (FBNA)',
    point_type: 'native_ads',
    graceful: true,
  });
}

const NoAd = ({ error }: { error: string }) => (
  <View style={styles.none} testID="FB Native Ad Not Available">
    {Lib.Member.isDeveloper() ? (
      <Text style={styles.text}>{error}</Text>
    ) : (
      <>
        <Text style={[styles.text, styles.title]}>No Ads Right now :(</Text>
        <Text style={styles.text}>{"Feel free to keep trying.\nWe'll keep looking."}</Text>
      </>
    )}
  </View>
);

interface AdProps {
  ad: NativeAdContent;
  noImage: boolean;
  onPress: () => void;
}

function Ad({ ad, noImage, onPress }: AdProps) {
  const { title, socialContext, body, callToAction, coverImage } = ad;
  const ratio = coverImage?.height ? (coverImage.width ?? 0) / coverImage.height : 0;
  return (
    <View testID={`FB Native Ad Present (${title})`}>
      {!noImage && <NativeAdMedia style={{ width, height: width / (ratio || 2) }} />}
      <View style={styles.row}>
        <View style={styles.side}>
          <Avatar size={40} />
          <Pressable role="button" style={styles.choices} onPress={openAdChoices}>
            <Image source={{ uri: Assets.img('ads/ad_choices.png') }} style={styles.choicesIcon} />
            <Text style={styles.small}>Ad</Text>
          </Pressable>
        </View>
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.context}>{socialContext}</Text>
          <Text style={styles.body} numberOfLines={2}>
            {body}
          </Text>
          <Button text={callToAction} buttonType="primary" onPress={onPress} />
        </View>
      </View>
    </View>
  );
}

const openAdChoices = () =>
  Lib.Router.goto('webview', {
    url: Lib.Build.get('AD_CHOICES_URL'),
    title: 'ad choice',
    noAd: true,
    noReward: true,
  });

const LoadNextAd = ({ onPress }: { onPress: () => void }) => (
  <Pressable role="button" style={styles.next} onPress={onPress}>
    <Ion name="refresh" size={20} color={Colors.gray6} />
    <Text style={styles.small}>Load Next Ad</Text>
  </Pressable>
);

const { SCREEN_WIDTH: width } = Dimensions;

const styles = StyleSheet.create({
  card: { width, paddingBottom: 10, backgroundColor: Colors.offWhite },
  loader: { height: 460, backgroundColor: 'transparent' },
  none: { height: 420, alignItems: 'center', justifyContent: 'center', padding: 20 },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
  row: { flexDirection: 'row', padding: 10 },
  side: { width: '15%', alignItems: 'center' },
  choices: { flexDirection: 'row', alignItems: 'center', marginTop: 13, paddingVertical: 8 },
  choicesIcon: { width: 15, height: 15, marginRight: 4 },
  texts: { flex: 1, paddingLeft: 10 },
  title: { fontSize: 16, fontWeight: 'bold' },
  context: { fontStyle: 'italic' },
  body: { marginVertical: 10 },
  next: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 40,
  },
  small: { color: Colors.gray6, fontSize: 11 },
});
