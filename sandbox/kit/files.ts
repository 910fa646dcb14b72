import { extname } from 'node:path';

import { sandboxUrl } from './address.ts';
import { createIds, createState } from './state.ts';

export interface StoredFile {
  key: string;
  url: string;
  mimetype: string;
  size: number;
  bytes: Uint8Array<ArrayBuffer>;
}

export const storedFiles = createState(() => new Map<string, StoredFile>());
const nextFileId = createIds(1);

/** Where a key is served. A PUT, or a form POST with the part `file`, to this address stores the file. */
export const fileUrl = (key: string) =>
  sandboxUrl(`/files/${key.split('/').map(encodeURIComponent).join('/')}`);

/** An unused key that keeps the extension of `filename`. */
export const newFileKey = (filename = '') => `uploads/${nextFileId()}${extname(filename)}`;

export function storeBytes(key: string, content: Uint8Array | string, mimetype: string): StoredFile {
  const bytes = new Uint8Array(Buffer.from(content));
  const file = { key, url: fileUrl(key), mimetype, size: bytes.length, bytes };
  storedFiles().set(key, file);
  return file;
}

/** Keeps a form's file: `await storeFile(body.file('media'))`. */
export async function storeFile(file: File, key = newFileKey(file.name)): Promise<StoredFile> {
  return storeBytes(key, await file.bytes(), file.type);
}
