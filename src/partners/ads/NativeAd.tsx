import { useRef } from 'react';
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
import { useNativeAd } from './useNativeAd';

interface Props {
  /** Hides the button for the next ad. */
  noLoadMore?: boolean;
  /** Ads earn nothing. */
  noReward?: boolean;
  noImage?: boolean;
}

/** Shows an ad in the app's own design, with a button for the next one. */
export function NativeAd({ noLoadMore = false, noReward = false, noImage = false }: Props) {
  const view = useRef<NativeAdHandle>(null);
  const { ad, error = '', isLoading, placement, onNext, ...events } = useNativeAd(noReward);
  const loadNext = () => {
    onNext();
    view.current?.loadNext();
  };
  return (
    <View style={styles.card}>
      <NativeAdView ref={view} placement={placement} {...events}>
        {isLoading && <Loader style={styles.loader} />}
        {!isLoading && !ad && <NoAd error={error} />}
        {!isLoading && ad && <Ad ad={ad} noImage={noImage} onPress={() => view.current?.act()} />}
      </NativeAdView>
      {!isLoading && (!ad || !noLoadMore) && <LoadNextAd onPress={loadNext} />}
    </View>
  );
}

export const NativeAdScreen = onPage(NativeAd);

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
