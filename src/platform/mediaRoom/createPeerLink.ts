/*
 * Sets up a WebRTC connection to one participant and passes descriptions and candidates out
 * through `signal`. The offering side begins at once; the other side waits until `receive` brings
 * an offer, then answers. Both go through `run`, so that negotiation steps wait for each other and
 * stop once the link is closed. Sound starts to play and videos become available when the remote
 * description is set, and `onReady` tells of it.
 */
import { createQueue } from '@/lib/createQueue';

import type { LocalTracks } from './createLocalTracks';
import type { VideoTrack } from './MediaRoom';
import type { TrackSource } from './RtcDevice';
import { webRtc } from './webRtc';

/** The places that every connection has from the start, so that a track never needs a new agreement. */
const SOURCES: TrackSource[] = ['microphone', 'camera', 'screen'];

export interface Signal {
  description?: RTCSessionDescriptionInit;
  candidate?: RTCIceCandidateInit;
}

interface Options {
  tracks: LocalTracks;
  /** One side offers, and the other answers. */
  offers: boolean;
  signal: (signal: Signal) => void;
  /** The other side's tracks have come. */
  onReady: () => void;
  onError: (error: unknown) => void;
}

export type PeerLink = ReturnType<typeof createPeerLink>;

/** The line to one other participant. */
export function createPeerLink({ tracks, offers, signal, onReady, onError }: Options) {
  const peer = webRtc.createConnection();
  const inOrder = createQueue();
  const videos = new Map<TrackSource, Extract<VideoTrack, { stream: MediaStream }>>();
  let sound: ReturnType<typeof webRtc.play> | undefined;
  let volume = 1;
  let isClosed = false;

  // Work still queued at closing is skipped, and an error that arrives after closing is not
  // reported.
  function run(task: () => Promise<void>) {
    inOrder(async () => {
      if (!isClosed) await task();
    }).catch((error: unknown) => {
      if (!isClosed) onError(error);
    });
  }

  async function sendTracks() {
    // A place is known by its index alone: `offer` adds the places in the order of SOURCES, and
    // the answering side gets them in the order of the offer. Index 1 is thus the camera on both
    // sides.
    for (const [index, { sender }] of peer.getTransceivers().entries()) {
      const source = SOURCES[index];
      const track = source ? tracks.track(source) : null;
      // Replacing a track needs no new offer, and null leaves the place there with nothing to
      // send.
      if (sender.track !== track) await sender.replaceTrack(track);
    }
  }

  function receiveTracks() {
    for (const [index, { receiver }] of peer.getTransceivers().entries()) {
      const source = SOURCES[index];
      if (source === 'microphone') sound = webRtc.play(receiver.track);
      else if (source) videos.set(source, { stream: webRtc.streamOf(receiver.track) });
    }
    // `setVolume` may have been called before there was any sound, so the remembered value is
    // applied now.
    sound?.setVolume(volume);
    onReady();
  }

  async function offer() {
    for (const source of SOURCES) {
      peer.addTransceiver(source === 'microphone' ? 'audio' : 'video', { direction: 'sendrecv' });
    }
    await sendTracks();
    const description = await peer.createOffer();
    await peer.setLocalDescription(description);
    signal({ description });
  }

  async function answer() {
    // Places that come from a remote offer start as receive-only, and the answer would otherwise
    // agree to send nothing.
    for (const transceiver of peer.getTransceivers()) transceiver.direction = 'sendrecv';
    await sendTracks();
    const description = await peer.createAnswer();
    await peer.setLocalDescription(description);
    signal({ description });
  }

  function tellCandidate({ candidate }: RTCPeerConnectionIceEvent) {
    // A null candidate marks the end of the search and is not passed on.
    if (candidate) signal({ candidate: candidate.toJSON() });
  }
  function tellFailure() {
    if (peer.connectionState === 'failed') onError(new Error('No way to the other participant'));
  }
  peer.addEventListener('icecandidate', tellCandidate);
  peer.addEventListener('connectionstatechange', tellFailure);
  if (offers) run(offer);

  return {
    sendTracks: () => run(sendTracks),
    receive: ({ description, candidate }: Signal) =>
      run(async () => {
        if (candidate) await peer.addIceCandidate(candidate);
        if (!description) return;
        await peer.setRemoteDescription(description);
        if (!offers) await answer();
        receiveTracks();
      }),
    video: (source: TrackSource) => videos.get(source),
    setVolume(next: number) {
      volume = next;
      sound?.setVolume(next);
    },
    /** How loud this phone's own microphone is, from 0 to 1. */
    async ownLevel(): Promise<number> {
      let level = 0;
      (await peer.getStats()).forEach((entry: { type: string; audioLevel?: number }) => {
        // Video sources have no `audioLevel` and count as 0, so the highest value is the
        // microphone's.
        if (entry.type === 'media-source') level = Math.max(level, entry.audioLevel ?? 0);
      });
      return level;
    },
    close() {
      // Set first, so that whatever the closing below interrupts is not reported as an error.
      isClosed = true;
      sound?.stop();
      for (const { stream } of videos.values()) webRtc.release(stream);
      // A browser may keep a closed connection for good, and with it all that its listeners reach.
      peer.removeEventListener('icecandidate', tellCandidate);
      peer.removeEventListener('connectionstatechange', tellFailure);
      peer.close();
    },
  };
}
