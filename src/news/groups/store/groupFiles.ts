import { shortId } from '@/lib/phoneIds';
import { files } from '@/platform/files';

const FOLDER = 'corvnews-grp';

/** How files begin, after the first bytes that differ. */
const BEGINNINGS = [
  { extension: 'jpg', at: 0, text: '\xff\xd8\xff' },
  { extension: 'png', at: 1, text: 'PNG' },
  { extension: 'gif', at: 0, text: 'GIF8' },
  { extension: 'webp', at: 8, text: 'WEBP' },
  { extension: 'mp4', at: 4, text: 'ftyp' },
  { extension: 'webm', at: 0, text: '\x1a\x45\xdf\xa3' },
];

/**
 * By the content. A player takes a file that its sender named "x.m3u8" for a list of web addresses, and opens them: they
 * learn where the reader is.
 */
function extensionOf(plain: Uint8Array): string {
  const start = String.fromCharCode(...plain.subarray(0, 16));
  return BEGINNINGS.find(({ at, text }) => start.startsWith(text, at))?.extension ?? 'bin';
}

/** An unused address for a sealed file. It outlives `wipeDecryptedCache`, which would cut its transfer short. */
export const newSealedFile = () => files.uriIn('cache', `corvnews-sealed/${shortId(6)}`);

/** Keeps a decrypted file for as long as the chat is open. */
export async function writeDecrypted(plain: Uint8Array<ArrayBuffer>): Promise<string> {
  const uri = files.uriIn('cache', `${FOLDER}/${shortId(6)}.${extensionOf(plain)}`);
  await files.writeParts(uri, [plain]);
  plain.fill(0);
  return files.toUri(uri);
}

export async function writeIcs(calendar: string): Promise<string> {
  const uri = files.uriIn('cache', `${FOLDER}/evento.ics`);
  await files.write(uri, calendar);
  return files.toUri(uri);
}

/** Takes every decrypted file off the phone. */
export async function wipeDecryptedCache(): Promise<void> {
  await files.removeFolder(files.uriIn('cache', FOLDER)).catch(() => undefined);
}
