/*
 * Moves files between the browser's file cache and a server through axios. Unlike on the phone,
 * each file is held as a blob while it is sent or saved.
 */
import axios from 'axios';

import { endWithAccount } from '@/lib/endWithAccount';
import { readBlob, writeBlob } from '@/platform/browser/fileCache';
import type { Transfer } from '@/platform/transfer';

/**
 * No status rejects, so a 404 comes back as an answer; a lost connection or an abort still throws.
 */
const client = axios.create({ validateStatus: null });

export const transfer: Transfer = endWithAccount({
  async download(url, toUri, { headers, onProgress, signal } = {}) {
    const { status, data } = await client.get<Blob>(url, {
      headers,
      signal,
      responseType: 'blob',
      onDownloadProgress: ({ loaded, total = 0 }) => onProgress?.(loaded, total),
    });
    // The body of an error answer is not the file, so from 400 on nothing is written and the
    // caller gets only the status.
    if (status < 400) await writeBlob(toUri, data);
    return { status };
  },

  async uploadRaw(url, fileUri, { method = 'PUT', headers, onProgress, signal } = {}) {
    const { status, data } = await client.request<string>({
      url,
      method,
      headers,
      signal,
      data: await readBlob(fileUri),
      responseType: 'text',
      onUploadProgress: ({ loaded, total = 0 }) => onProgress?.(loaded, total),
    });
    return { status, body: data };
  },

  async createForm(parts) {
    const form = new FormData();
    for (const [name, values] of Object.entries(parts)) {
      for (const value of [values].flat()) {
        form.append(
          name,
          typeof value === 'string'
            ? value
            : new File([await readBlob(value.uri)], value.name, { type: value.type }),
        );
      }
    }
    return form;
  },
});
