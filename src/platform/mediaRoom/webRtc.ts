/*
 * Implements the room's device interface on the phone with the native WebRTC kit: it opens
 * connections, captures microphone, camera or screen, and lets streams go again.
 */
import { mediaDevices, MediaStream, MediaStreamTrack, RTCPeerConnection } from '@livekit/react-native-webrtc';

import type { CameraFacing } from './MediaRoom';
import type { RtcDevice, TrackSource } from './RtcDevice';

/** The kit follows the browser's interface, but types it anew. */
type Kit = Pick<RtcDevice, 'createConnection' | 'capture' | 'streamOf'>;

const kit = {
  createConnection: () => new RTCPeerConnection(),
  capture(source: TrackSource, facing: CameraFacing) {
    if (source === 'screen') return mediaDevices.getDisplayMedia();
    return mediaDevices.getUserMedia(
      source === 'microphone'
        ? { audio: true }
        : { video: { facingMode: facing === 'front' ? 'user' : 'environment' } },
    );
  },
  streamOf: (track: unknown) => new MediaStream(track instanceof MediaStreamTrack ? [track] : []),
};

/**
 * The cast goes through `unknown`, so the compiler does not compare the three functions of `kit`
 * with the interface. A changed signature there has to be matched by hand.
 */
export const webRtc: RtcDevice = {
  ...(kit as unknown as Kit),
  release(stream) {
    // Stopping the tracks turns the devices off; the kit's own streams have a native side besides,
    // which `release` frees.
    for (const track of stream.getTracks()) track.stop();
    if (stream instanceof MediaStream) stream.release();
  },
  // The kit plays whatever sound arrives.
  play(track) {
    // Volume is set on the track itself, as there is no player here, which also leaves `stop`
    // nothing to do.
    const setVolume = (volume: number) => track instanceof MediaStreamTrack && track._setVolume(volume);
    return { setVolume, stop() {} };
  },
};
