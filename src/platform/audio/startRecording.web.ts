/*
 * Feeds one microphone stream both to a MediaRecorder, which makes the file, and to an analyser,
 * which a timer reads for the level. Stopping ends the timer, the recorder, the stream and the
 * audio context before the file is awaited.
 */
import { LEVEL_INTERVAL_MS, levelFromDecibels } from '@/platform/audio/levelFromDecibels';
import type { StartRecording } from '@/platform/audio/startRecording';
import { recordStream, releaseStream } from '@/platform/browser/recordStream';
import { recordingGuard } from '@/platform/video/audioSessionGuard';

function peakDecibels(analyser: AnalyserNode): number {
  const samples = new Float32Array(analyser.fftSize);
  analyser.getFloatTimeDomainData(samples);
  // A peak of 0.5 gives about -6 dB and a peak of 1 gives 0. Pure silence gives -Infinity, which
  // goes on to `levelFromDecibels` as it is.
  return 20 * Math.log10(Math.max(...samples.map(Math.abs)));
}

export const startRecording: StartRecording = async (onLevel) => {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
  const context = new AudioContext();
  const analyser = context.createAnalyser();
  context.createMediaStreamSource(stream).connect(analyser);
  const { recorder, file } = recordStream(stream, 'audio');

  recordingGuard.set(true);
  let durationMs = 0;
  let lastTick = Date.now();
  const meter = setInterval(() => {
    const elapsedMs = Date.now() - lastTick;
    lastTick += elapsedMs;
    // `lastTick` has already moved on, so time spent paused is dropped here instead of being added
    // after resuming.
    if (recorder.state !== 'recording') return;
    durationMs += elapsedMs;
    onLevel?.(levelFromDecibels(peakDecibels(analyser)), durationMs);
  }, LEVEL_INTERVAL_MS);

  return {
    pause: () => recorder.pause(),
    resume: () => recorder.resume(),
    async stop() {
      clearInterval(meter);
      recorder.stop();
      releaseStream(stream);
      recordingGuard.set(false);
      await context.close();
      return { ...(await file), durationMs };
    },
  };
};

export const canRecord = (): boolean => typeof MediaRecorder !== 'undefined';
