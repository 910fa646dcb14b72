import { compact } from 'es-toolkit';

import { compression } from '@/platform/compression';
import { files } from '@/platform/files';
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
      picked.map(async (photo, index) => {
        const format = photo.mimeType.includes('png') ? 'png' : 'jpg';
        // The picker's own copy of a document must not stay on the phone.
        const { uri } = await compression
          .compressImage(photo.uri, { maxWidth: MAX_SIDE, maxHeight: MAX_SIDE, quality, format })
          .finally(() => files.remove(photo.uri));
        return {
          uri,
          type: format === 'png' ? 'image/png' : 'image/jpeg',
          name: `${nameOf(index)}.${format}`,
        };
      }),
    );
  } catch {
    return [];
  }
}
