import type { CameraFacing } from './MediaRoom';

export type TrackSource = 'microphone' | 'camera' | 'screen';

/** What a page and a phone do differently about real-time sound and pictures. */
export interface RtcDevice {
  createConnection: () => RTCPeerConnection;
  capture: (source: TrackSource, facing: CameraFacing) => Promise<MediaStream>;
  /** Turns the device off, and its light with it. */
  release: (stream: MediaStream) => void;
  streamOf: (track: MediaStreamTrack) => MediaStream;
  /** Plays a received sound. */
  play: (track: MediaStreamTrack) => { setVolume: (volume: number) => void; stop: () => void };
}
