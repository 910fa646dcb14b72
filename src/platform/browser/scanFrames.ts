import { frameSizeOf } from './mediaElements';

const PAUSE_MS = 150;
/** Wide enough for a code that fills a third of the picture, and decoded well within the pause. */
const MAX_WIDTH = 640;

/** Reads QR codes off a playing video. Returns how to stop. */
export function scanFrames(video: HTMLVideoElement, onText: (text: string) => void): () => void {
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('2d', { willReadFrequently: true });
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isStopped = false;

  async function readFrame() {
    const { decodeQR } = await import('qr/decode.js');
    const { width, height } = frameSizeOf(video);
    if (isStopped) return;
    if (width && context) {
      const scale = Math.min(1, MAX_WIDTH / width);
      canvas.width = Math.round(width * scale);
      canvas.height = Math.round(height * scale);
      context.drawImage(video, 0, 0, canvas.width, canvas.height);
      const text = readCode(() => decodeQR(context.getImageData(0, 0, canvas.width, canvas.height)));
      if (text) onText(text);
    }
    if (!isStopped) timer = setTimeout(() => void readFrame(), PAUSE_MS);
  }

  void readFrame();
  return () => {
    isStopped = true;
    clearTimeout(timer);
  };
}

function readCode(decode: () => string): string | undefined {
  try {
    return decode();
  } catch {
    // The decoder throws for every frame without a code.
    return undefined;
  }
}
