import type { AiVideoAspect } from '@/ai/video/AiVideo';

/** A local photo or clip that a video is made from. */
export interface AiVideoSource {
  path: string;
  /** The MIME type. */
  type?: string;
  fileName?: string;
  width?: number;
  height?: number;
  /** Of a clip to edit, in seconds. */
  duration?: number;
}

const UPRIGHT = 9 / 16;

export function aspectOf({ width, height }: AiVideoSource): AiVideoAspect {
  const ratio = width && height ? width / height : UPRIGHT;
  if (ratio < 0.8) return '9:16';
  return ratio > 1.25 ? '16:9' : '1:1';
}

export const isVideoMedia = ({ type }: AiVideoSource) => type?.startsWith('video') ?? false;
