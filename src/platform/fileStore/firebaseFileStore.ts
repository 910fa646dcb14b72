/*
 * Uploads a local file to Firebase Storage inside `stayAwakeFor`, passes its progress on, and
 * answers the download address once the upload is done.
 */
import {
  getDownloadURL,
  getStorage,
  putFile,
  ref,
  setMaxUploadRetryTime,
} from '@react-native-firebase/storage';

import type { FileStore } from '@/platform/fileStore';
import { stayAwakeFor } from '@/platform/stayAwake';

/** The store tries again by itself without a line: for ten minutes, unless told otherwise. */
const RETRIES_MS = 30_000;

export const firebaseFileStore: FileStore = {
  async upload(path, { uri, type }, onProgress) {
    // Awaited first, so that the shorter limit is in place when the upload starts.
    await setMaxUploadRetryTime(getStorage(), RETRIES_MS);
    const target = ref(getStorage(), path);
    const task = putFile(target, uri, type ? { contentType: type } : undefined);
    const stopListening = task.on('state_changed', ({ bytesTransferred, totalBytes }) =>
      onProgress?.(bytesTransferred, totalBytes),
    );
    try {
      await stayAwakeFor(Promise.resolve(task));
    } finally {
      // Runs after a failed upload too, so that no listener outlives its task.
      stopListening();
    }
    return getDownloadURL(target);
  },
};
