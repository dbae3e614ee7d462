import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { type ReactElement, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

export interface VideoHandle {
  seek(seconds: number): void;
}

interface VideoProps {
  /** The address on the web or on the phone. To change it, mount a new `Video`. */
  address: string;
  isPaused: boolean;
  /** Called once, with the length in seconds. */
  onLoad: (duration: number) => void;
  /** Called a few times per second with the position in seconds. */
  onTime: (seconds: number) => void;
  onEnd: () => void;
  ref?: Ref<VideoHandle>;
}

/** A video without controls, scaled to fit its container. It plays once, with sound. */
export type VideoFacility = (props: VideoProps) => ReactElement;

export const Video: VideoFacility = ({ address, isPaused, onLoad, onTime, onEnd, ref }) => {
  const player = useVideoPlayer(address, (created) => {
    created.timeUpdateEventInterval = 0.25;
  });
  const hasLoaded = useRef(false);

  const checkLoaded = () => {
    if (hasLoaded.current || player.status !== 'readyToPlay') return;
    hasLoaded.current = true;
    onLoad(player.duration);
  };
  useEventListener(player, 'statusChange', checkLoaded);
  // A local file may be ready before the listener is set.
  useEffect(checkLoaded);
  useEventListener(player, 'timeUpdate', ({ currentTime }) => onTime(currentTime));
  useEventListener(player, 'playToEnd', onEnd);

  useEffect(() => {
    if (isPaused) player.pause();
    else player.play();
  }, [player, isPaused]);
  useImperativeHandle(ref, () => ({
    seek(seconds) {
      player.currentTime = seconds;
    },
  }));

  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit="contain"
      // The default surface ignores animations and rounded corners of its container.
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
};
