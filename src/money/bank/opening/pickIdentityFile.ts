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
  const [file] = (await pickers.pickDocuments({ mimeTypes: [PDF] })) ?? [];
  if (!file) return null;
  const { uri, name, mimeType: type, size } = file;
  const isPdf = type === PDF || /\.pdf$/i.test(name);
  return { uri, name, type, isPdf, size: size ?? (await files.sizeOf(uri)) };
}

async function pickPhoto(kind: KycKind, source: IdentitySource): Promise<IdentityFile | null> {
  const photo =
    source === 'camera'
      ? await pickers.capture({ facing: kind === 'selfie' ? 'front' : 'back' })
      : (await pickers.pickFromLibrary())?.[0];
  if (!photo) return null;
  const small = await shrinkPhoto(photo, kind, LIMITS);
  return { ...small, isPdf: false, size: await files.sizeOf(small.uri) };
}

/** Null when the member cancels. Whoever takes the file removes it. */
export const pickIdentityFile = (kind: KycKind, source: IdentitySource) =>
  source === 'pdf' ? pickPdf() : pickPhoto(kind, source);
