/*
 * Turns the events of browser media elements into promises, and moves pictures from an element
 * through a canvas into a stored file. Loading resolves once the size and a first frame can be
 * read; `drawToCanvas` then scales or crops, and `keepCanvas` encodes the result and stores it.
 */
import { withoutFileScheme } from '@/lib/fileNames';
import { keepBlob } from '@/platform/browser/fileCache';
import type { CropRect, ImageFile, ImageFormat, Size } from '@/platform/compression';

/** Resolves at the element's next `event`, and rejects when the element fails first. */
export function nextEvent(element: HTMLElement, event: string): Promise<void> {
  // The first event settles the promise; if the other comes later, it changes nothing.
  return new Promise((resolve, reject) => {
    element.addEventListener(event, () => resolve(), { once: true });
    element.addEventListener('error', () => reject(new Error('The media cannot be read')), { once: true });
  });
}

export async function loadImage(uri: string): Promise<HTMLImageElement> {
  // `crossOrigin` is set before `src` so that the request already uses it. A picture loaded from
  // elsewhere without it would taint the canvas, and encoding would throw.
  const image = Object.assign(new Image(), { crossOrigin: 'anonymous', src: withoutFileScheme(uri) });
  await nextEvent(image, 'load');
  return image;
}

export async function seekVideo(video: HTMLVideoElement, seconds: number): Promise<void> {
  video.currentTime = seconds;
  await nextEvent(video, 'seeked');
}

export async function loadVideo(uri: string): Promise<HTMLVideoElement> {
  const video = Object.assign(document.createElement('video'), {
    crossOrigin: 'anonymous',
    preload: 'auto',
    src: withoutFileScheme(uri),
  });
  await nextEvent(video, 'loadeddata');
  if (video.duration === Infinity) {
    // A clip that a browser recorded tells its length only once its end has been reached.
    await seekVideo(video, Number.MAX_SAFE_INTEGER);
    // Goes back to the start, so that callers get the first frame and not the last.
    await seekVideo(video, 0);
  }
  return video;
}

export const frameSizeOf = (video: HTMLVideoElement): Size => ({
  width: video.videoWidth,
  height: video.videoHeight,
});

/**
 * `from` is measured in source pixels and stretched to fill `size`: a 200 by 200 crop drawn at 100
 * by 100 is halved. Differing proportions distort the picture.
 */
export function drawToCanvas(source: CanvasImageSource, size: Size, from?: CropRect): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = size.width;
  canvas.height = size.height;
  const context = canvas.getContext('2d');
  if (from)
    context?.drawImage(source, from.x, from.y, from.width, from.height, 0, 0, size.width, size.height);
  else context?.drawImage(source, 0, 0, size.width, size.height);
  return canvas;
}

export function encodeCanvas(
  canvas: HTMLCanvasElement,
  format: ImageFormat = 'jpg',
  quality = 0.9,
): Promise<Blob> {
  return new Promise((resolve, reject) => {
    // The browser hands over null when it cannot encode, as for a canvas with no width. PNG
    // ignores `quality`.
    canvas.toBlob(
      (blob) => (blob ? resolve(blob) : reject(new Error('The picture cannot be encoded'))),
      format === 'png' ? 'image/png' : 'image/jpeg',
      quality,
    );
  });
}

export async function keepCanvas(
  canvas: HTMLCanvasElement,
  format: ImageFormat = 'jpg',
  quality?: number,
): Promise<ImageFile> {
  const uri = await keepBlob(await encodeCanvas(canvas, format, quality), `image.${format}`);
  return { uri, width: canvas.width, height: canvas.height };
}

/** Starts playback. A browser may refuse sound before the first tap, and a pause interrupts the start. */
export function playIfAllowed(media: HTMLMediaElement, onRefused?: () => void): void {
  media.play().catch((error: unknown) => {
    // Failures to load arrive through the element's own error event.
    if (error instanceof DOMException && error.name === 'NotAllowedError') onRefused?.();
  });
}
