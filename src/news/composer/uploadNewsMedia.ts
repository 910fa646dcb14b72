import { genUploadUrl, readTicket, type UploadTicket } from '@/core/upload/storageUpload';
import { fetchAnonUploadUrl, type NewsDraft } from '@/news/article/corvNews';
import { crashReporter } from '@/platform/crashReporter';
import { files } from '@/platform/files';
import { transfer } from '@/platform/transfer';

import { type MediaItem, type OnProgress, type ScrubbedFile, scrubMedia } from './scrubMedia';

const SCRUBBING_SHARE = 0.6;

type UploadedFile = NewsDraft['files'][number];

async function putFile(
  { uploadUrl, fileUrl, headers }: UploadTicket,
  { path, mime, mediaType }: ScrubbedFile,
  onProgress?: OnProgress,
): Promise<UploadedFile> {
  const { status } = await transfer.uploadRaw(uploadUrl, path, {
    headers: headers ?? { 'x-amz-acl': 'public-read', 'Content-Type': mime },
    onProgress(sent, total) {
      if (total > 0) onProgress?.(SCRUBBING_SHARE + (1 - SCRUBBING_SHARE) * (sent / total));
    },
  });
  if (status < 200 || status > 299) throw new Error(`HTTP ${status}`);
  return { url: fileUrl, mimetype: mime, thumbnailUrl: mediaType === 'image' ? fileUrl : undefined };
}

async function upload(
  item: MediaItem,
  getTicket: (file: { filename: string; mimetype: string }) => Promise<UploadTicket>,
  onProgress?: OnProgress,
): Promise<UploadedFile> {
  const file = await scrubMedia(item, (fraction) => onProgress?.(SCRUBBING_SHARE * fraction));
  try {
    return await putFile(await getTicket({ filename: file.fileName, mimetype: file.mime }), file, onProgress);
  } finally {
    files.remove(file.path).catch(() => undefined);
  }
}

export const uploadAnonymousMedia = (item: MediaItem, token: string, onProgress?: OnProgress) =>
  upload(
    item,
    async (file) => {
      const ticket = readTicket(await fetchAnonUploadUrl(token, file));
      crashReporter.leaveOut(ticket.uploadUrl);
      return ticket;
    },
    onProgress,
  );

export const uploadAuthoredMedia = (item: MediaItem, onProgress?: OnProgress) =>
  upload(item, (file) => genUploadUrl(file), onProgress);
