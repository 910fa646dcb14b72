/*
 * Shows a room's video on the phone: a clip in the looping player, a stream in the native WebRTC
 * view.
 */
import { MediaStream, RTCView } from '@livekit/react-native-webrtc';
import { StyleSheet } from 'react-native';

import { VideoPlayer } from '@/platform/video/VideoPlayer';

import type { RoomVideoProps } from './MediaRoom';

export function SandboxVideo({ track, style, fit = 'cover', mirror, onTop }: RoomVideoProps) {
  if ('clip' in track)
    return <VideoPlayer uri={track.clip} style={style} contentFit={fit} loop mixWithOthers />;
  // Typed as unknown so that `instanceof` can narrow it to the library's own class. A `reference`
  // track has no stream and leaves the view without a URL.
  const stream: unknown = 'stream' in track ? track.stream : undefined;
  return (
    <RTCView
      streamURL={stream instanceof MediaStream ? stream.toURL() : undefined}
      // The native view keeps square corners unless it is clipped.
      style={[StyleSheet.flatten(style), { overflow: 'hidden' }]}
      objectFit={fit}
      mirror={mirror}
      zOrder={onTop ? 1 : 0}
    />
  );
}
