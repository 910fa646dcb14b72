/*
 * Fetches one identity document from the camera, the photo library or the document picker, and
 * gives it the same shape whatever the source. A PDF is moved among the papers and a photo is
 * shrunk, so the caller gets a file ready to upload, with its size.
 */
import { moveToPapers } from '@/core/media/paperFiles';
import { shrinkPhoto } from '@/core/media/shrinkPhoto';
import type { KycKind } from '@/money/bank/client/BankKyc';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import type { FormFile } from '@/platform/transfer';

export type IdentitySource = 'camera' | 'library' | 'pdf';

export interface IdentityFile extends FormFile {
  size: number | null;
  isPdf: boolean;
}

const PDF = 'application/pdf';
const LIMITS = { maxSide: 1800, quality: 0.8 };

async function pickPdf(): Promise<IdentityFile | null> {
  // A picker that returns nothing and one that returns an empty list both leave `file` undefined.
  const [file] = (await pickers.pickDocuments({ mimeTypes: [PDF] })) ?? [];
  if (!file) return null;
  const { uri, name, mimeType, size } = file;
  // Some apps hand over a PDF without saying that it is one, and the bank takes nothing else.
  const isPdf = mimeType === PDF || /\.pdf$/i.test(name);
  const paper = await moveToPapers(uri, 'pdf');
  // A file named scan.PDF that came as application/octet-stream leaves here as application/pdf.
  // The file system is asked for the size when the picker gave none.
  return { uri: paper, name, type: isPdf ? PDF : mimeType, isPdf, size: size ?? (await files.sizeOf(paper)) };
}

async function pickPhoto(kind: KycKind, source: IdentitySource): Promise<IdentityFile | null> {
  const photo =
    source === 'camera'
      ? await pickers.capture({ facing: kind === 'selfie' ? 'front' : 'back' })
      : (await pickers.pickFromLibrary())?.[0];
  if (!photo) return null;
  const small = await shrinkPhoto(photo, kind, LIMITS);
  // Measured after shrinking, because the small picture is what gets uploaded.
  return { ...small, isPdf: false, size: await files.sizeOf(small.uri) };
}

/** Null when the member cancels. Whoever takes the file removes it. */
export const pickIdentityFile = (kind: KycKind, source: IdentitySource) =>
  source === 'pdf' ? pickPdf() : pickPhoto(kind, source);
