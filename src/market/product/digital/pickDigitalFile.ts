/*
 * Lets the member pick a document, checks its kind and size, and fills in a name or type that the
 * picker left empty. A refused file is thrown as a `DigitalFileError` with a code.
 */
import { pickers } from '@/platform/pickers';
import type { FormFile } from '@/platform/transfer';

import { CANCELED, DigitalFileError, TOO_BIG, WRONG_TYPE } from './DigitalFileError';

export const DIGITAL_MAX_MB = 100;
export const DIGITAL_MAX_BYTES = DIGITAL_MAX_MB * 1024 * 1024;

export interface PickedDigitalFile extends FormFile {
  /** In bytes; null when the picker does not know. */
  size: number | null;
}

export function typeByName(name: string): string {
  if (/\.epub$/i.test(name)) return 'application/epub+zip';
  return /\.zip$/i.test(name) ? 'application/zip' : 'application/pdf';
}

/** A PDF, an EPUB or a ZIP archive, or null when the member cancels. */
export async function pickDigitalFile(): Promise<PickedDigitalFile | null> {
  const files = await pickers.pickDocuments({ maxBytes: DIGITAL_MAX_BYTES }).catch(() => {
    throw new DigitalFileError(CANCELED);
  });
  const file = files?.[0];
  if (!file?.uri) return null;

  const { uri, name, mimeType, size = null } = file;
  // Either the name or the MIME type is enough, since pickers may report a general type for a good
  // file.
  if (!/\.(pdf|epub|zip)$/i.test(name) && !/pdf|epub|zip/i.test(mimeType))
    throw new DigitalFileError(WRONG_TYPE);
  // An unknown size passes, and so does one of exactly 104,857,600 bytes.
  if (size !== null && size > DIGITAL_MAX_BYTES) throw new DigitalFileError(TOO_BIG);
  // Without a MIME type the name has already passed the check above, so `typeByName` answers PDF
  // only for a name ending in ".pdf".
  return { uri, name: name || 'file.pdf', type: mimeType || typeByName(name), size };
}
