import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Lib } from '../../lib/Lib';
import { useIsMounted } from '../../lib/rendering/useIsMounted';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Dimensions } from '../../ui/Dimensions';
import type { VideoMessage } from './DozovErirManager';
import { VideoDrawer, type VideoDrawerHandle } from './VideoDrawer';
import { fetchVideo } from './videoFiles';

interface Props {
  /** Always shows this message, instead of the one for the member's progress. */
  videoIndex?: number;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<VideoPlayerHandle>;
}

export interface VideoPlayerHandle extends VideoDrawerHandle {
  /** Chooses the message for the member's progress. */
  getVideoAssets(): void;
}

/** The events after which another message may be due. */
const progress = [
  'App.resume',
  'Orbexa.install_created',
  'OrbexaNetwork.getInstalledApps.complete',
  'Pusher.new_installed_app',
  'Pusher.onboarding_step_completed',
] as const;

/** Shows the video messages in a drawer at the bottom of the screen. */
export function DozovErir({ videoIndex, containerStyle, testID = 'DozovErir', ref }: Props) {
  const [shown, setShown] = useState<{ message: VideoMessage; address: string }>();
  const isMounted = useIsMounted();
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
    if (address && isMounted.current && newest.current === video) setShown({ message, address });
  };
  useTrigger(progress, getVideoAssets);
  // biome-ignore lint/correctness/useExhaustiveDependencies: loads again only for another video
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
  // The drawer needs the height of the whole screen, but must end with the page.
  screen: {
    position: 'absolute',
    bottom: 0,
    width: Dimensions.SCREEN_WIDTH,
    height: Dimensions.SCREEN_HEIGHT,
  },
});
