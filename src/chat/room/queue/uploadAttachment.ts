/*
 * Gets an attachment's file to the server in two steps. prepareVideo swaps a video for its
 * compressed copy and notes where its thumbnail lies; uploadAttachment then sends the file and any
 * such thumbnail, and returns the two addresses that the message needs.
 */
import { noop } from 'es-toolkit';

import { type ChatFile, uploadChatMedia } from '@/chat/core/chatUploads';
import { createThumbnailVideo } from '@/core/media/createThumbnailVideo';
import { files } from '@/platform/files';

export const MAX_FILE_BYTES = 200_000_000;
export const VIDEO_TOO_BIG = 'VIDEO_TOO_BIG';

export interface ChatUpload extends ChatFile {
  /** Use the server's thumbnail as the preview. */
  thumb?: boolean;
  /** Compress it and make its thumbnail first. */
  video?: boolean;
  prepared?: boolean;
  thumbPath?: string;
}

export async function prepareVideo(upload: ChatUpload): Promise<ChatUpload> {
  const { path, type, fileName, thumbnailUrl } = await createThumbnailVideo({
    uri: upload.path,
    mimeType: upload.type,
  });
  // A size that cannot be read becomes null and passes. The limit applies to the compressed file,
  // and exactly 200,000,000 bytes still fit.
  const size = await files.sizeOf(path).catch(() => null);
  if (size !== null && size > MAX_FILE_BYTES) throw new Error(VIDEO_TOO_BIG);
  return {
    ...upload,
    path,
    type,
    fileName: fileName ?? upload.fileName,
    thumbPath: thumbnailUrl,
    prepared: true,
  };
}

export async function uploadAttachment(
  upload: ChatUpload,
  onProgress: (fraction: number) => void,
  signal: AbortSignal,
) {
  const { url, thumbUrl } = await uploadChatMedia(upload, onProgress, signal);
  const poster = upload.thumbPath && {
    path: upload.thumbPath,
    type: 'image/jpeg',
    fileName: `thumb-${Date.now()}.jpg`,
    mediaType: 'IMAGE',
  };
  // A video is worth sending without its poster.
  const uploadedPoster = poster ? await uploadChatMedia(poster, undefined, signal).catch(noop) : undefined;
  // The preview is the uploaded poster, else the server's thumbnail if `thumb` asked for it, else
  // the file itself.
  return { file: url, fileThumb: uploadedPoster?.url ?? ((upload.thumb && thumbUrl) || url) };
}
