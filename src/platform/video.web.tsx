import { useEffect, useImperativeHandle, useRef } from 'react';
import type { VideoFacility } from './video';

export const Video: VideoFacility = ({ address, isPaused, onLoad, onTime, onEnd, ref }) => {
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    if (isPaused) video.current?.pause();
    // A browser may refuse to play before the member has pressed something.
    else video.current?.play().catch(() => {});
  }, [isPaused]);
  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (video.current) video.current.currentTime = seconds;
    },
  }));

  return (
    // biome-ignore lint/a11y/useMediaCaption: the servers have no captions
    <video
      ref={video}
      src={address}
      preload="auto"
      playsInline
      style={{ width: '100%', height: '100%', objectFit: 'contain' }}
      onLoadedData={({ currentTarget }) => onLoad(currentTarget.duration)}
      onTimeUpdate={({ currentTarget }) => onTime(currentTarget.currentTime)}
      onEnded={onEnd}
    />
  );
};
