/*
 * Offers LiveKit as a media room kit, pairing the room opener with a video view, and registers the
 * WebRTC globals on loading.
 */
import { registerGlobals, VideoTrack as VideoTrackView } from '@livekit/react-native';
import { StyleSheet } from 'react-native';

import type { MediaRoomKit, RoomVideoProps } from './MediaRoom';
import { openLiveKitRoom } from './openLiveKitRoom';

registerGlobals();

/**
 * A track that has no `reference` leaves the view without a track.
 */
function RoomVideo({ track, style, fit, mirror, onTop }: RoomVideoProps) {
  return (
    <VideoTrackView
      trackRef={'reference' in track ? track.reference : undefined}
      style={{ ...StyleSheet.flatten(style), overflow: 'hidden' }}
      objectFit={fit}
      mirror={mirror}
      zOrder={onTop ? 1 : 0}
    />
  );
}

export const liveKitRoomKit: MediaRoomKit = { openRoom: openLiveKitRoom, RoomVideo };
