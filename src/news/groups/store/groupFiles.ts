import { shortId } from '@/lib/phoneIds';
import { files } from '@/platform/files';

const FOLDER = 'corvnews-grp';

const extensionOf = (name: string) =>
  name
    .slice(name.lastIndexOf('.') + 1)
    .replace(/[^A-Za-z0-9]/g, '')
    .slice(0, 5) || 'bin';

/** An unused address for a sealed file. It outlives `wipeDecryptedCache`, which would cut its transfer short. */
export const newSealedFile = () => files.uriIn('cache', `corvnews-sealed/${shortId(6)}`);

/** Keeps a decrypted file for as long as the chat is open. */
export async function writeDecrypted(plain: Uint8Array<ArrayBuffer>, name: string): Promise<string> {
  const uri = files.uriIn('cache', `${FOLDER}/${shortId(6)}.${extensionOf(name)}`);
  await files.write(uri, plain);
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
