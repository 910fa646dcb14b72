import { compression } from '@/platform/compression';
import { files } from '@/platform/files';
import type { PickedFile } from '@/platform/pickers';
import type { FormFile } from '@/platform/transfer';

import { moveToPapers } from './paperFiles';

interface Limits {
  maxSide: number;
  /** From 0 to 1. */
  quality: number;
}

/** A picked photo made small enough to send, named without its ending by `name`. */
export async function shrinkPhoto(
  photo: PickedFile,
  name: string,
  { maxSide, quality }: Limits,
): Promise<FormFile> {
  const format = photo.mimeType.includes('png') ? 'png' : 'jpg';
  // It may show a document, and the picker's own copy must not stay on the phone.
  const { uri } = await compression
    .compressImage(photo.uri, { maxWidth: maxSide, maxHeight: maxSide, quality, format })
    .finally(() => files.remove(photo.uri));
  return {
    uri: await moveToPapers(uri, format),
    type: format === 'png' ? 'image/png' : 'image/jpeg',
    name: `${name}.${format}`,
  };
}
