import { compression } from '@/platform/compression';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import { FansFailure } from '@/social/fans/Fans';

const SCALING = { maxWidth: 1800, maxHeight: 1800, quality: 0.85 };
const MAX_BYTES = 6 * 1024 * 1024;
const BYTES_PER_BASE64_CHARACTER = 0.75;

/**
 * The photo as a data URL, or null when none was chosen. It is an identity document, so neither the picker's copy nor
 * our own stays on the phone.
 */
export async function pickDocumentPhoto(): Promise<string | null> {
  const [photo] = (await pickers.pickFromLibrary({ kind: 'photo' })) ?? [];
  if (!photo) return null;

  const { uri } = await compression.compressImage(photo.uri, SCALING).finally(() => files.remove(photo.uri));
  const base64 = await files.read(uri, 'base64').finally(() => files.remove(uri));
  if (base64.length * BYTES_PER_BASE64_CHARACTER > MAX_BYTES) throw new FansFailure('FANS_DOCUMENT_TOO_BIG');
  return base64 ? `data:image/jpeg;base64,${base64}` : null;
}
