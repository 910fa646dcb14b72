import { getDownloadURL, getStorage, putFile, ref } from '@react-native-firebase/storage';

import type { FileStore } from '@/platform/fileStore';

export const firebaseFileStore: FileStore = {
  async upload(path, { uri, type }, onProgress) {
    const target = ref(getStorage(), path);
    const task = putFile(target, uri, type ? { contentType: type } : undefined);
    const stopListening = task.on('state_changed', ({ bytesTransferred, totalBytes }) =>
      onProgress?.(bytesTransferred, totalBytes),
    );
    try {
      await task;
    } finally {
      stopListening();
    }
    return getDownloadURL(target);
  },
};
