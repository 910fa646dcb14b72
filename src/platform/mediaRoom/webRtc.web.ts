import { playIfAllowed } from '@/platform/browser/mediaElements';
import { releaseStream } from '@/platform/browser/recordStream';

import type { RtcDevice } from './RtcDevice';

/**
 * Implements the room's device interface with the browser's own WebRTC and media functions. Unlike
 * on the phone, arriving sound needs a player, so `play` makes one audio element for each track.
 */
export const webRtc: RtcDevice = {
  createConnection: () => new RTCPeerConnection(),
  capture(source, facing) {
    if (source === 'screen') return navigator.mediaDevices.getDisplayMedia({ video: true });
    // A plain `facingMode` is a wish, not a condition: a computer with a single camera still opens
    // that one.
    return navigator.mediaDevices.getUserMedia(
      source === 'microphone'
        ? { audio: true }
        : { video: { facingMode: facing === 'front' ? 'user' : 'environment' } },
    );
  },
  release: releaseStream,
  streamOf: (track) => new MediaStream([track]),
  play(track) {
    const audio = Object.assign(new Audio(), { srcObject: new MediaStream([track]) });
    playIfAllowed(audio);
    return {
      // An audio element takes volumes from 0 to 1 and throws on others.
      setVolume: (volume) => void (audio.volume = volume),
      // Detaches the element only; the track itself runs on.
      stop: () => void Object.assign(audio, { srcObject: null }),
    };
  },
};
