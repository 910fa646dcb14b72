/*
 * Shrinks, turns and measures pictures and clips with the browser's own image, video and canvas
 * elements. The methods load the uri into an element first, and those that yield a picture draw it
 * to a canvas and pass that to `keepCanvas`. Only `compressVideo` goes another way: it hands
 * larger clips to `reencode`, which records a canvas and an audio graph while the clip plays.
 */
import { endWithAccount } from '@/lib/endWithAccount';
import { fitWithin } from '@/lib/fitWithin';
import { readBlob } from '@/platform/browser/fileCache';
import {
  drawToCanvas,
  frameSizeOf,
  keepCanvas,
  loadImage,
  loadVideo,
  nextEvent,
  seekVideo,
} from '@/platform/browser/mediaElements';
import { recordStream } from '@/platform/browser/recordStream';
import type { Compression, VideoCompression } from '@/platform/compression';

/** Plays the clip into a recorder, so it takes as long as the clip lasts. */
async function reencode(
  video: HTMLVideoElement,
  { bitrate, maxSize, onProgress }: VideoCompression,
): Promise<string> {
  const canvas = drawToCanvas(video, fitWithin(frameSizeOf(video), maxSize, maxSize));
  const drawFrame = () => {
    canvas.getContext('2d')?.drawImage(video, 0, 0, canvas.width, canvas.height);
    // A frame callback fires once per request, so each drawing has to ask for the next.
    video.requestVideoFrameCallback(drawFrame);
  };
  const audio = new AudioContext();
  const sound = audio.createMediaStreamDestination();
  // Routing the element into an audio graph takes its sound off the speakers, so the clip is
  // recorded without being heard.
  audio.createMediaElementSource(video).connect(sound);
  const stream = new MediaStream([...canvas.captureStream().getTracks(), ...sound.stream.getTracks()]);
  const { recorder, file } = recordStream(stream, 'video', bitrate);

  video.addEventListener('timeupdate', () => onProgress?.(video.currentTime / video.duration));
  drawFrame();
  try {
    // `play()` settles when playback begins, so the end needs its own event. A refused `play()`
    // rejects at once instead of waiting for an end that never comes.
    await Promise.all([video.play(), nextEvent(video, 'ended')]);
  } finally {
    recorder.stop();
    await audio.close();
  }
  return (await file).uri;
}

export const compression: Compression = endWithAccount({
  async compressImage(uri, { crop, maxWidth, maxHeight, quality, format } = {}) {
    const image = await loadImage(uri);
    return keepCanvas(
      drawToCanvas(image, fitWithin(crop ?? image, maxWidth, maxHeight), crop),
      format,
      quality,
    );
  },

  async compressVideo(uri, options) {
    // A clip of exactly `minBytes` is still re-encoded, and without `minBytes` every clip is.
    if ((await readBlob(uri)).size < (options.minBytes ?? 0)) return uri;
    return reencode(await loadVideo(uri), options);
  },

  async imageSize(uri) {
    const { width, height } = await loadImage(uri);
    return { width, height };
  },

  async turnImage(uri) {
    const image = await loadImage(uri);
    const canvas = document.createElement('canvas');
    Object.assign(canvas, { width: image.height, height: image.width });
    const context = canvas.getContext('2d');
    // A quarter turn clockwise about the corner leaves the picture left of the canvas, and this
    // shift brings it back. For a 400×300 picture the canvas is 300×400, and the bottom left
    // corner (0, 300) turns to (-300, 0), then lands on (0, 0).
    context?.translate(canvas.width, 0);
    context?.rotate(Math.PI / 2);
    context?.drawImage(image, 0, 0);
    return keepCanvas(canvas, 'jpg', 1);
  },

  async videoMetadata(uri) {
    const [video, { size }] = await Promise.all([loadVideo(uri), readBlob(uri)]);
    return { ...frameSizeOf(video), size, durationSeconds: video.duration };
  },

  async videoThumbnail(uri, timeMs = 0) {
    const video = await loadVideo(uri);
    await seekVideo(video, timeMs / 1000);
    return keepCanvas(drawToCanvas(video, frameSizeOf(video)));
  },
});
