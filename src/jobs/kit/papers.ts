import { moveToPapers } from '@/core/media/paperFiles';
import { shrinkPhoto } from '@/core/media/shrinkPhoto';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import type { FormFile } from '@/platform/transfer';

/** A document that the member shows to the reviewers. */
export interface Paper extends FormFile {
  /** In bytes, if anybody knows. */
  size: number | null;
}

export const MAX_PAPER_BYTES = 10 * 1024 * 1024;

const LIMITS = { maxSide: 2000, quality: 0.8 };
const UNKNOWN_TYPE = 'application/octet-stream';
const TYPES: [name: RegExp, type: string][] = [
  [/\.pdf$/i, 'application/pdf'],
  [/\.png$/i, 'image/png'],
  [/\.webp$/i, 'image/webp'],
  [/\.hei[cf]$/i, 'image/heic'],
];

const typeByName = (name: string) => TYPES.find(([ending]) => ending.test(name))?.[1] ?? 'image/jpeg';

/** They are the member's papers, so no copy stays on the phone. */
export function discardPapers(...papers: (Pick<Paper, 'uri'> | undefined)[]): void {
  for (const paper of papers) if (paper) void files.remove(paper.uri).catch(() => {});
}

/** A photo of it, scaled down. Null when the member cancels, and when the camera or the library fails. */
export async function pickPhoto(
  name: string,
  source: 'camera' | 'library' = 'camera',
): Promise<Paper | null> {
  try {
    const photo = source === 'camera' ? await pickers.capture() : (await pickers.pickFromLibrary())?.at(0);
    if (!photo) return null;
    const small = await shrinkPhoto(photo, name, LIMITS);
    return { ...small, size: await files.sizeOf(small.uri) };
  } catch {
    return null;
  }
}

/** A PDF or a picture. Null when the member cancels. `fallbackName` is for a file without one. */
export async function pickFile(fallbackName: string): Promise<Paper | null> {
  const [file] = (await pickers.pickDocuments({ mimeTypes: ['application/pdf', 'image/*'] })) ?? [];
  if (!file?.uri) return null;
  const name = file.name || fallbackName;
  const type = file.mimeType && file.mimeType !== UNKNOWN_TYPE ? file.mimeType : typeByName(name);
  const uri = await moveToPapers(file.uri, type.split('/').at(-1) ?? '');
  return { uri, type, name, size: file.size ?? (await files.sizeOf(uri)) };
}
