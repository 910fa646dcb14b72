import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { playIfAllowed } from '@/platform/browser/mediaElements';

import type { RoomVideoProps } from './MediaRoom';

function play(video: HTMLVideoElement) {
  playIfAllowed(video, () => {
    video.muted = true;
    playIfAllowed(video);
  });
}

export function SandboxVideo({ track, style, fit = 'cover', mirror = false }: RoomVideoProps) {
  const videoRef = useRef<HTMLVideoElement>(null);
  const stream = 'stream' in track ? track.stream : null;

  useEffect(() => {
    const video = videoRef.current;
    if (!video) return undefined;
    video.srcObject = stream;
    play(video);
    return () => void (video.srcObject = null);
  }, [stream]);

  return (
    <View style={style}>
      <video
        ref={videoRef}
        src={'clip' in track ? track.clip : undefined}
        // The sound of a stream comes by itself, also while its picture is not shown.
        muted={stream !== null}
        loop
        playsInline
        style={{
          position: 'absolute',
          width: '100%',
          height: '100%',
          objectFit: fit,
          scale: mirror ? '-1 1' : undefined,
        }}
        // The browser pauses a video that moves to another place on the page.
        onPause={({ currentTarget }) => currentTarget.isConnected && play(currentTarget)}
      />
    </View>
  );
}
