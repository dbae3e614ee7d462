import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { type ReactElement, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

export interface VideoHandle {
  seek(seconds: number): void;
}

interface VideoProps {
  /** On the web or on the phone. Another one needs another `Video`. */
  address: string;
  isPaused: boolean;
  /** Comes once, with the length in seconds. */
  onLoad: (duration: number) => void;
  /** Tells a few times a second how far it is. */
  onTime: (seconds: number) => void;
  onEnd: () => void;
  ref?: Ref<VideoHandle>;
}

/** A video without any controls, as large as fits into its place. It plays once, with sound. */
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
  // A file on the phone can be ready before anybody listens.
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
      // The usual surface neither moves nor is cut off with the views around it.
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
};
