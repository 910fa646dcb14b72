/*
 * Sends one picture as a multipart form through the shared client and reads the address from the
 * answer.
 */
import { mainApi } from '@/core/http/apiClient';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { sanitizeUploadFilename } from '@/core/upload/sanitizeUploadFilename';
import { FILE_UPLOAD_PATH, multipartHeaders, readUploadedUrl } from '@/core/upload/uploadMediaApi';
import { startUploadRun } from '@/core/upload/uploadRun';
import { transfer } from '@/platform/transfer';

/** Uploads one picture in a single try and answers its address. */
export async function uploadImage({
  path,
  type,
  fileName,
}: Pick<PickedMedia, 'path' | 'type' | 'fileName'>): Promise<string> {
  // Started before the form is made, so that `run.token` below throws a cancel if the account
  // changes in the meantime.
  const run = startUploadRun();
  const form = await transfer.createForm({
    media: { uri: path, type, name: sanitizeUploadFilename(fileName) },
  });
  const headers = multipartHeaders(await run.token('uploadImage'));
  // Throws when the answer has no `url`, so callers never get an empty address.
  return readUploadedUrl(await mainApi.put(FILE_UPLOAD_PATH, form, { headers }));
}
