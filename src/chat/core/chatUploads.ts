import { mainApi } from '@/core/http/apiClient';
import { readRecord, readText, unwrapData } from '@/lib/read';
import { fileStore } from '@/platform/fileStore';
import { randomUuid } from '@/platform/random';
import { transfer } from '@/platform/transfer';

const UPLOAD_TIMEOUT_MS = 3_600_000;

export interface ChatFile {
  path: string;
  /** The MIME type. */
  type: string;
  fileName: string;
  /** The upload kind, such as "IMAGE", "VIDEO" or "AUDIO". */
  mediaType: string;
}

async function upload(
  { path, type, fileName, mediaType }: ChatFile,
  onProgress?: (fraction: number) => void,
  signal?: AbortSignal,
) {
  const form = await transfer.createForm({ media: { uri: path, type, name: fileName }, type: mediaType });
  const answer = await mainApi.put('conversation/file-upload', form, {
    headers: { 'Content-Type': 'multipart/form-data', Accept: 'application/json' },
    timeoutMs: UPLOAD_TIMEOUT_MS,
    signal,
    onUploadProgress: ({ loaded, total }) => {
      if (total) onProgress?.(Math.min(1, loaded / total));
    },
  });
  const { url, thumbUrl, publicUrl } = readRecord(unwrapData(answer));
  return { url: readText(url), thumbUrl: readText(thumbUrl), publicUrl: readText(publicUrl) };
}

export async function uploadChatMedia(
  file: ChatFile,
  onProgress?: (fraction: number) => void,
  signal?: AbortSignal,
) {
  const { url, ...others } = await upload(file, onProgress, signal);
  if (!url) throw new Error('upload failed');
  return { url, ...others };
}

/** For a group's picture or a wallpaper. */
export const uploadGroupFile = async (file: ChatFile) => (await upload(file)).url;

/** @public No room sends its files this way at present. */
export const uploadChatFile = async (file: ChatFile) => (await upload(file)).publicUrl;

interface HostedUpload {
  file: { uri: string; type?: string };
  onSuccess: (url: string) => void;
  onError: () => void;
  onSnapshot?: (progress: { bytesTransferred: number; totalBytes: number }) => void;
}

/** Starts an upload to the hosted file store. The outcome arrives through the callbacks. */
export function uploadFile({ file, onSuccess, onError, onSnapshot }: HostedUpload): void {
  // All members share the folder, so the time alone would let two uploads overwrite each other.
  const name = `file/${Date.now()}-${randomUuid()}`;
  fileStore
    .upload(name, file, (bytesTransferred, totalBytes) => onSnapshot?.({ bytesTransferred, totalBytes }))
    .then(onSuccess, () => onError());
}
