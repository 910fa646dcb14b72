/*
 * Uploads one remade file in two steps: it gets a ticket, then puts the raw bytes at the ticket's
 * address. Anonymous and authored uploads differ only in how they get the ticket, and both can be
 * aborted through the run's signal.
 */
import { genUploadUrl, readTicket, type UploadTicket } from '@/core/upload/storageUpload';
import type { UploadRun } from '@/core/upload/uploadRun';
import { fetchAnonUploadUrl, type NewsDraft } from '@/news/article/corvNews';
import { crashReporter } from '@/platform/crashReporter';
import { transfer } from '@/platform/transfer';

import type { ScrubbedFile } from './scrubMedia';

type UploadedFile = NewsDraft['files'][number];

async function putFile(
  { uploadUrl, fileUrl, headers }: UploadTicket,
  { path, mime, mediaType }: ScrubbedFile,
  { signal }: UploadRun,
): Promise<UploadedFile> {
  const { status } = await transfer.uploadRaw(uploadUrl, path, {
    headers: headers ?? { 'x-amz-acl': 'public-read', 'Content-Type': mime },
    signal,
  });
  // A refused upload must throw here, or the article would be submitted with a file that never
  // arrived.
  if (status < 200 || status > 299) throw new Error(`HTTP ${status}`);
  return { url: fileUrl, mimetype: mime, thumbnailUrl: mediaType === 'image' ? fileUrl : undefined };
}

const about = ({ fileName, mime }: ScrubbedFile) => ({ filename: fileName, mimetype: mime });

export async function uploadAnonymousMedia(file: ScrubbedFile, token: string, run: UploadRun) {
  const ticket = readTicket(await fetchAnonUploadUrl(token, about(file)));
  // Done before the transfer starts, so the address is already left out while it runs.
  crashReporter.leaveOut(ticket.uploadUrl);
  return putFile(ticket, file, run);
}

export const uploadAuthoredMedia = async (file: ScrubbedFile, run: UploadRun) =>
  putFile(await genUploadUrl(about(file), run), file, run);
