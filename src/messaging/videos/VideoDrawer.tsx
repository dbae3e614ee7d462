import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { limit } from '../../lib/limit';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Video, type VideoHandle } from '../../platform/video';
import { BottomDrawer, type DrawerHandle } from '../../ui/BottomDrawer';
import type { VideoMessage } from './DozovErirManager';
import { ReplayTab } from './ReplayTab';
import { VideoBar } from './VideoBar';

interface Props {
  message: VideoMessage;
  /** The address of the video, on the web or on the phone. */
  address: string;
  ref?: Ref<VideoDrawerHandle>;
}

export interface VideoDrawerHandle {
  expand(): void;
  play(): void;
  pause(): void;
  replay(): void;
  close(): void;
  seek(seconds?: number): void;
}

/** Shows a video message in a drawer that opens once the video has loaded. Afterwards, a tab replays it. */
export function VideoDrawer({ message, address, ref }: Props) {
  const [isLoaded, setLoaded] = useState(false);
  const [isStarted, setStarted] = useState(false);
  const [isFinished, setFinished] = useState(false);
  const [isPaused, setPaused] = useState(true);
  const [time, setTime] = useState(0);
  const [duration, setDuration] = useState(1);
  const drawer = useRef<DrawerHandle>(null);
  const video = useRef<VideoHandle>(null);
  const isOpen = isLoaded && !isFinished;

  const start = () => {
    if (!isStarted) {
      Lib.DozovErirManager.setPlayed(message);
      track('started', message);
    }
    setStarted(true);
    setFinished(false);
    setPaused(false);
  };
  const pause = () => {
    if (!isPaused) track('paused', message);
    setPaused(true);
  };
  const play = () => {
    if (!isStarted) start();
    else if (!isPaused) pause();
    else {
      track('resumed', message);
      setPaused(false);
    }
  };
  const replay = () => {
    track('replayed', message);
    start();
  };
  const seek = (seconds = 0) => {
    if (seconds > time) trackSometimes('forwarded', message);
    else if (seconds >= 1 && seconds < time) trackSometimes('rewound', message);
    video.current?.seek(seconds);
    setTime(seconds);
  };
  const end = (how: 'finished' | 'dismissed') => {
    track(how, message);
    setPaused(true);
    setFinished(true);
    video.current?.seek(0);
    setTime(0);
    Lib.DozovErirManager.cacheNextSequence();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: the drawer moves only when it opens or closes
  useEffect(() => {
    if (!isOpen) drawer.current?.collapse();
    else {
      drawer.current?.expand();
      if (!isStarted) trackSometimes('impression', message);
    }
  }, [isOpen]);
  // In the background, the phone stops the video without resuming it later.
  useTrigger(['Page.changed', 'App.pause'], pause);
  useImperativeHandle(ref, () => ({
    expand: () => setFinished(false),
    play,
    pause,
    replay,
    close: () => drawer.current?.collapse(),
    seek,
  }));

  return (
    <>
      <BottomDrawer
        ref={drawer}
        containerHeight={pictureHeight + barHeight}
        downDisplay={pictureHeight + barHeight}
        backgroundColor={Colors.darkGray}
        onCollapse={() => isOpen && end('dismissed')}
      >
        <View style={styles.picture}>
          <Video
            ref={video}
            address={address}
            isPaused={isPaused}
            onLoad={(length) => {
              setDuration(length || 1);
              setLoaded(true);
            }}
            onTime={setTime}
            onEnd={() => end('finished')}
          />
          {!isStarted && (
            <View style={styles.cover}>
              <Image source={{ uri: message.thumbnail }} style={styles.thumbnail} />
            </View>
          )}
          {isStarted && isOpen && (
            <Pressable aria-label="Video" style={StyleSheet.absoluteFill} onPress={play} />
          )}
        </View>
        {isOpen && (
          <VideoBar
            message={message}
            isStarted={isStarted}
            isPaused={isPaused}
            time={time}
            duration={duration}
            onPlay={play}
            onHold={() => setPaused(true)}
            onSeek={seek}
            onClose={() => drawer.current?.collapse()}
          />
        )}
      </BottomDrawer>
      {isFinished && <ReplayTab onPress={replay} />}
    </>
  );
}

const track = (event: string, { video }: VideoMessage) =>
  Lib.Event.track(`dozoverir_${event}`, { k1: video });
const trackSometimes = limit(5000, 'first and latest', track);

const pictureHeight = 240;
const barHeight = 50;

const styles = StyleSheet.create({
  picture: {
    height: pictureHeight,
    overflow: 'hidden',
    // The same radius as the drawer.
    borderTopLeftRadius: 25,
    borderTopRightRadius: 25,
  },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.darkGray,
  },
  thumbnail: { width: 332, height: 200, resizeMode: 'contain' },
});
