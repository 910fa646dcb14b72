import { createQueue } from '@/lib/createQueue';

import type { CameraFacing } from './MediaRoom';
import type { TrackSource } from './RtcDevice';
import { webRtc } from './webRtc';

export type LocalTracks = ReturnType<typeof createLocalTracks>;

/** This phone's microphone, camera and shared screen, each on only while it is wanted. */
export function createLocalTracks(onChange: () => void) {
  const streams = new Map<TrackSource, MediaStream>();
  // One device answers at a time, so that quick taps end as the last one wants.
  const inOrder = createQueue();
  let facing: CameraFacing = 'front';
  let isReleased = false;

  function turnOff(source: TrackSource) {
    const stream = streams.get(source);
    if (!stream) return;
    streams.delete(source);
    webRtc.release(stream);
  }

  async function turnOn(source: TrackSource) {
    if (isReleased || streams.has(source)) return;
    const stream = await webRtc.capture(source, facing);
    // The member may have left while the phone was still asking.
    if (isReleased) return webRtc.release(stream);
    streams.set(source, stream);
    // The system has a button of its own that ends the sharing.
    stream.getTracks()[0]?.addEventListener('ended', () => {
      if (streams.get(source) !== stream) return;
      turnOff(source);
      onChange();
    });
  }

  return {
    stream: (source: TrackSource) => streams.get(source),
    track: (source: TrackSource) => streams.get(source)?.getTracks()[0] ?? null,
    set: (source: TrackSource, on: boolean) =>
      inOrder(async () => {
        if (on) await turnOn(source);
        else turnOff(source);
        if (!isReleased) onChange();
      }),
    setFacing: (next: CameraFacing) =>
      inOrder(async () => {
        facing = next;
        if (!streams.has('camera')) return;
        // A phone opens one camera at a time.
        turnOff('camera');
        await turnOn('camera');
        if (!isReleased) onChange();
      }),
    release() {
      isReleased = true;
      for (const source of Array.from(streams.keys())) turnOff(source);
    },
  };
}
