import { compact } from 'es-toolkit';

import { shrinkPhoto } from '@/core/media/shrinkPhoto';
import { pickers } from '@/platform/pickers';
import type { FormFile } from '@/platform/transfer';

const MAX_SIDE = 1600;

export type PhotoSource = 'camera' | 'gallery';

interface Options {
  source?: PhotoSource;
  facing?: 'front' | 'back';
  limit?: number;
  /** From 0 to 1. */
  quality: number;
}

/** Photos made small enough to send, named without their ending by `nameOf`. None after a cancelled or failed pick. */
export async function pickPhotos(
  nameOf: (index: number) => string,
  { source = 'gallery', facing, limit, quality }: Options,
): Promise<FormFile[]> {
  try {
    const picked =
      source === 'camera'
        ? compact([await pickers.capture({ facing })])
        : ((await pickers.pickFromLibrary({ limit })) ?? []);
    return await Promise.all(
      picked.map((photo, index) => shrinkPhoto(photo, nameOf(index), { maxSide: MAX_SIDE, quality })),
    );
  } catch {
    return [];
  }
}
