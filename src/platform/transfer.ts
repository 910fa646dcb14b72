import { CanceledError } from 'axios';
import { File, UploadType } from 'expo-file-system';

import { endWithAccount } from '@/lib/endWithAccount';
import { files } from '@/platform/files';
import { stayAwakeFor } from '@/platform/stayAwake';

export interface FormFile {
  uri: string;
  type: string;
  name: string;
}

export interface TransferOptions {
  headers?: Record<string, string>;
  /** `total` is 0 or less while the size is unknown. */
  onProgress?: (done: number, total: number) => void;
  signal?: AbortSignal;
}

/** Moves files over HTTP without reading them into memory. An error status is an answer, not a failure. */
export interface Transfer {
  download(url: string, toUri: string, options?: TransferOptions): Promise<{ status: number }>;
  /** Sends the file as the whole request body. */
  uploadRaw(
    url: string,
    fileUri: string,
    options?: TransferOptions & { method?: 'PUT' | 'POST' },
  ): Promise<{ status: number; body: string }>;
  /** A multipart body for any axios client, whose `onUploadProgress` and `signal` then apply. A list repeats its part. */
  createForm(parts: Record<string, string | FormFile | FormFile[]>): Promise<FormData>;
}

/** React Native's form streams a `{ uri }` part from disk, which the DOM's type does not know. */
interface NativeForm {
  append(name: string, value: string | Blob | FormFile): void;
}

/** Once a transfer is given up, the library may not answer, or may go on to its end. */
function untilAborted<Answer>(signal: AbortSignal | undefined, answer: Promise<Answer>): Promise<Answer> {
  if (!signal) return answer;
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(new CanceledError());
    if (signal.aborted) giveUp();
    signal.addEventListener('abort', giveUp);
    void answer.then(resolve, reject).finally(() => signal.removeEventListener('abort', giveUp));
  });
}

/** The library refuses an address with a blank in it, which browsers and players forgive. */
const escapeAddress = (url: string) => url.replace(/[\s[\]{|}^"<>`\\]|%(?![\da-f]{2})/gi, encodeURIComponent);

export const transfer: Transfer = endWithAccount({
  async download(url, toUri, { headers, onProgress, signal } = {}) {
    try {
      // The library's plain download holds up every other module, and gives up on a server that takes ten seconds.
      const task = File.createDownloadTask(escapeAddress(url), new File(files.toUri(toUri)), {
        headers,
        signal,
        onProgress: onProgress && (({ bytesWritten, totalBytes }) => onProgress(bytesWritten, totalBytes)),
      });
      await untilAborted(signal, task.downloadAsync());
      return { status: 200 };
    } catch (error) {
      // The library tells of an error status only in its message.
      const status = /Unable to download a file: HTTP (\d{3})/.exec(String(error))?.[1];
      if (!status) throw error;
      return { status: Number(status) };
    }
  },

  uploadRaw: (url, fileUri, { method = 'PUT', headers, onProgress, signal } = {}) =>
    stayAwakeFor(
      untilAborted(
        signal,
        new File(files.toUri(fileUri)).upload(url, {
          httpMethod: method,
          uploadType: UploadType.BINARY_CONTENT,
          headers,
          signal,
          onProgress: onProgress && (({ bytesSent, totalBytes }) => onProgress(bytesSent, totalBytes)),
        }),
      ),
    ),

  async createForm(parts) {
    const form = new FormData();
    const nativeForm: NativeForm = form;
    for (const [name, values] of Object.entries(parts)) {
      for (const value of [values].flat()) {
        nativeForm.append(
          name,
          typeof value === 'string' ? value : { ...value, uri: files.toUri(value.uri) },
        );
      }
    }
    return form;
  },
});
