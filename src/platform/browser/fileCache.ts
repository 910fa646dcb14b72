import { once } from 'es-toolkit';

import { safeName, withoutFileScheme } from '@/lib/fileNames';

import { phoneName } from './phone';

/** `public/files-worker.js` serves this cache under this root. */
const CACHE_NAME = 'files';
export const FILES_ROOT = phoneName ? `/__files/${phoneName}` : '/__files';

const startWorker = once(async () => {
  const { serviceWorker } = navigator;
  const controlled = new Promise((resolve) => serviceWorker.addEventListener('controllerchange', resolve));
  await serviceWorker.register('/files-worker.js');
  if (serviceWorker.controller) return;
  // A first visit and a hard reload both leave the page outside the worker's reach.
  (await serviceWorker.ready).active?.postMessage('claim');
  await controlled;
});

export async function openFileCache(): Promise<Cache> {
  await startWorker();
  return caches.open(CACHE_NAME);
}

export async function writeBlob(uri: string, blob: Blob): Promise<void> {
  await (await openFileCache()).put(withoutFileScheme(uri), new Response(blob));
}

/** Reads a local file, or any other address that the page may fetch. */
export async function readBlob(uri: string): Promise<Blob> {
  const address = withoutFileScheme(uri);
  const response = address.startsWith(FILES_ROOT)
    ? await (await openFileCache()).match(address)
    : await fetch(address);
  if (!response?.ok) throw new Error(`Cannot read ${uri}`);
  return response.blob();
}

/** Keeps a blob as a new file in the caches folder and answers its address. */
export async function keepBlob(blob: Blob, name: string): Promise<string> {
  const uri = `${FILES_ROOT}/cache/${crypto.randomUUID()}/${safeName(name)}`;
  await writeBlob(uri, blob);
  return uri;
}
