import { clamp } from 'es-toolkit';

import { readNumber } from '@/lib/read';
import { isPhotoFile, type PostFile } from '@/social/post/PostFile';

/** What an upload carries when its shape was not measured. */
const UNMEASURED = 0.75;
const UNMEASURED_CAROUSEL = 0.8;
const TALLEST = 0.5;
const WIDEST = 1.25;
const WIDEST_MEASURED = 1.91;

type Shaped = Pick<PostFile, 'mimetype' | 'aspectedRatio'>;

export interface PageShape {
  /** Width over height. */
  ratio: number;
  /** The ratio is a guess, which the photo's own size should replace. */
  isGuess: boolean;
}

function ratioOf(file: Shaped | undefined): number | undefined {
  const ratio = readNumber(file?.aspectedRatio) ?? 0;
  return ratio > 0 ? ratio : undefined;
}

/** In a carousel that holds a photo, every page takes the shape of the first one. */
export function pageShape(file: Shaped, media: readonly Shaped[], edgeToEdge: boolean): PageShape {
  const leadPhoto = media.length > 1 ? media.find(isPhotoFile) : undefined;
  if (leadPhoto)
    return { ratio: clamp(ratioOf(leadPhoto) ?? UNMEASURED_CAROUSEL, TALLEST, WIDEST), isGuess: false };

  const own = ratioOf(file) ?? UNMEASURED;
  return { ratio: edgeToEdge ? own : clamp(own, TALLEST, WIDEST), isGuess: own === UNMEASURED };
}

export const measuredRatio = ({ width, height }: { width: number; height: number }) =>
  width > 0 && height > 0 ? clamp(width / height, TALLEST, WIDEST_MEASURED) : UNMEASURED;

/** The older card gives all its slides the first file's shape. */
export const stripRatio = (files: readonly Shaped[]) => Math.max(UNMEASURED, ratioOf(files[0]) ?? 0);
