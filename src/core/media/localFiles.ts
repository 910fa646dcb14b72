import { fileNameFromUrl, safeName, withoutFileScheme } from '@/lib/fileNames';
import { files } from '@/platform/files';
import { gallery } from '@/platform/gallery';
import { share } from '@/platform/share';
import { transfer } from '@/platform/transfer';

export const newCacheFile = (prefix: string, extension: string) =>
  files.uriIn('cache', `${prefix}-${Date.now()}-${Math.round(Math.random() * 1e6)}.${extension}`);

/** The local path of the file behind an address. A web address is downloaded to the caches folder. */
export async function toLocalFile(address: string, name?: string): Promise<string> {
  if (address.startsWith('file://') || address.startsWith('/')) return withoutFileScheme(address);

  const copy = files.uriIn('cache', `${Date.now()}_${safeName(name || fileNameFromUrl(address))}`);
  const { status } = await transfer.download(address, copy);
  if (status >= 400) throw new Error(`HTTP ${status}`);
  return withoutFileScheme(copy);
}

export async function saveToGallery(address: string, type: 'photo' | 'video', name?: string): Promise<void> {
  await gallery.save(await toLocalFile(address, name), type);
}

/** Closing the share sheet without sharing is not a failure. */
export async function shareFile(address: string, filename?: string, type?: string): Promise<void> {
  const uri = files.toUri(await toLocalFile(address, filename));
  await share.file({ uri, mimeType: type, title: filename });
}
