import type { ClaimDocument } from '@/jobs/client/CompanyClaim';
import { compression } from '@/platform/compression';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import type { FormFile } from '@/platform/transfer';

export interface ClaimFile extends FormFile {
  /** In bytes, if anybody knows. */
  size: number | null;
}

export const MAX_FILE_BYTES = 10 * 1024 * 1024;

const SCALING = { maxWidth: 2000, maxHeight: 2000, quality: 0.8 };
const UNKNOWN_TYPE = 'application/octet-stream';
const TYPES: [name: RegExp, type: string][] = [
  [/\.pdf$/i, 'application/pdf'],
  [/\.png$/i, 'image/png'],
  [/\.webp$/i, 'image/webp'],
  [/\.hei[cf]$/i, 'image/heic'],
];

const typeByName = (name: string) => TYPES.find(([ending]) => ending.test(name))?.[1] ?? 'image/jpeg';

/** A photo of the document, scaled down. Null when the member cancels, and when the camera fails. */
export async function pickPhoto(key: ClaimDocument): Promise<ClaimFile | null> {
  try {
    const photo = await pickers.capture();
    if (!photo) return null;
    const format = photo.mimeType.includes('png') ? 'png' : 'jpg';
    // The camera's own copy of a document must not stay on the phone.
    const { uri } = await compression
      .compressImage(photo.uri, { ...SCALING, format })
      .finally(() => files.remove(photo.uri));
    const type = format === 'png' ? 'image/png' : 'image/jpeg';
    return { uri, type, name: `${key}.${format}`, size: await files.sizeOf(uri) };
  } catch {
    return null;
  }
}

/** A PDF or a picture. Null when the member cancels. */
export async function pickFile(key: ClaimDocument): Promise<ClaimFile | null> {
  const [file] = (await pickers.pickDocuments({ mimeTypes: ['application/pdf', 'image/*'] })) ?? [];
  if (!file?.uri) return null;
  const name = file.name || key;
  const type = file.mimeType && file.mimeType !== UNKNOWN_TYPE ? file.mimeType : typeByName(name);
  return { uri: file.uri, type, name, size: file.size ?? (await files.sizeOf(file.uri)) };
}
