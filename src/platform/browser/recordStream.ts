/*
 * Records a media stream into memory and stores it as one file when the recorder stops. The caller
 * stops the recorder, then awaits `file`, and releases the stream itself.
 */
import { keepBlob } from '@/platform/browser/fileCache';

export interface StreamRecording {
  recorder: MediaRecorder;
  /** Settles once the recorder has stopped. */
  file: Promise<{ uri: string; mimeType: string }>;
}

/** Records as MP4, like the phone, in a browser that can. */
export function recordStream(
  stream: MediaStream,
  kind: 'audio' | 'video',
  videoBitsPerSecond?: number,
): StreamRecording {
  const container = MediaRecorder.isTypeSupported(`${kind}/mp4`) ? 'mp4' : 'webm';
  const mimeType = `${kind}/${container}`;
  const recorder = new MediaRecorder(stream, { mimeType, videoBitsPerSecond });
  const chunks: Blob[] = [];
  recorder.addEventListener('dataavailable', ({ data }) => chunks.push(data));
  // The last data arrives before the stop event, so `chunks` is complete by then.
  const stopped = new Promise((resolve) => recorder.addEventListener('stop', resolve));
  recorder.start();

  // Audio in MP4 is named `.m4a`; video keeps `.mp4`, and the fallback is `.webm` for both.
  const name = `recording.${mimeType === 'audio/mp4' ? 'm4a' : container}`;
  const file = stopped.then(async () => ({
    uri: await keepBlob(new Blob(chunks, { type: mimeType }), name),
    mimeType,
  }));
  return { recorder, file };
}

export function releaseStream(stream: MediaStream): void {
  for (const track of stream.getTracks()) track.stop();
}
