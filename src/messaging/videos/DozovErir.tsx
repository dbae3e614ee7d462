import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Lib } from '../../lib/Lib';
import { useIsShown } from '../../lib/rendering/useIsShown';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Dimensions } from '../../ui/Dimensions';
import type { VideoMessage } from './DozovErirManager';
import { VideoDrawer, type VideoDrawerHandle } from './VideoDrawer';
import { fetchVideo } from './videoFiles';

interface Props {
  /** Always shows this message, in place of the one for what the member has done so far. */
  videoIndex?: number;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<VideoPlayerHandle>;
}

export interface VideoPlayerHandle extends VideoDrawerHandle {
  /** Looks which message it is time for. */
  getVideoAssets(): void;
}

/** After these, it may be time for another message. */
const progress = [
  'App.resume',
  'Orbexa.install_created',
  'OrbexaNetwork.getInstalledApps.complete',
  'Pusher.new_installed_app',
  'Pusher.onboarding_step_completed',
] as const;

/** Brings the video messages to the lower edge of a screen that it lies over. */
export function DozovErir({ videoIndex, containerStyle, testID = 'DozovErir', ref }: Props) {
  const [shown, setShown] = useState<{ message: VideoMessage; address: string }>();
  const isShown = useIsShown();
  const newest = useRef('');
  const drawer = useRef<VideoDrawerHandle>(null);

  const getVideoAssets = async () => {
    const { DozovErirManager } = Lib;
    const message = DozovErirManager.getVideoAssets(videoIndex);
    if (!message) return;
    const { video } = message;
    newest.current = video;
    if (videoIndex === undefined && DozovErirManager.hasPlayed(message)) {
      setShown((former) => (former?.message.video === video ? former : undefined));
      return;
    }
    const address = await fetchVideo(video);
    if (address && isShown.current && newest.current === video) setShown({ message, address });
  };
  useTrigger(progress, getVideoAssets, { skipIfFired: true });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another choice asks anew
  useEffect(() => {
    getVideoAssets();
  }, [videoIndex]);

  useImperativeHandle(ref, () => ({
    getVideoAssets,
    expand: () => drawer.current?.expand(),
    play: () => drawer.current?.play(),
    pause: () => drawer.current?.pause(),
    replay: () => drawer.current?.replay(),
    close: () => drawer.current?.close(),
    seek: (seconds) => drawer.current?.seek(seconds),
  }));

  return (
    <View testID={testID} pointerEvents="box-none" style={[styles.page, containerStyle]}>
      <View pointerEvents="box-none" style={styles.screen}>
        {shown && <VideoDrawer key={shown.address} ref={drawer} {...shown} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  // A drawer needs the height of the whole screen; this one ends where the page does.
  screen: {
    position: 'absolute',
    bottom: 0,
    width: Dimensions.SCREEN_WIDTH,
    height: Dimensions.SCREEN_HEIGHT,
  },
});
