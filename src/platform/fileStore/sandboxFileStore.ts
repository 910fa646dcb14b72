/*
 * Sends the raw file to the sandbox server, and answers the same address that it was sent to.
 */
import { sandboxOrigin } from '@/env';
import type { FileStore } from '@/platform/fileStore';
import { transfer } from '@/platform/transfer';

export const sandboxFileStore: FileStore = {
  async upload(path, { uri, type }, onProgress) {
    // Escapes each segment but keeps the slashes between them: `a b/c#1` becomes `a%20b/c%231`.
    const url = `${sandboxOrigin}/files/store/${path.split('/').map(encodeURIComponent).join('/')}`;
    const { status } = await transfer.uploadRaw(url, uri, {
      headers: { 'Content-Type': type || 'application/octet-stream' },
      onProgress,
    });
    if (status >= 400) throw new Error(`The file store answered ${status}`);
    return url;
  },
};
