/*
 * Keeps the app's files in a browser cache, with the path as the key and a blob as the content.
 * Folders exist only as the beginnings of those keys, so listing or removing one goes through all
 * the keys.
 */
import { base64 } from '@scure/base';

import { withoutFileScheme } from '@/lib/fileNames';
import { FILES_ROOT, openFileCache, readBlob, writeBlob } from '@/platform/browser/fileCache';
import type { Files } from '@/platform/files';

/** Every file in a folder and in its sub-folders, relative to the folder. */
async function pathsUnder(folderUri: string): Promise<string[]> {
  // The slash at the end keeps neighbours out: `/cache/` does not match `/cache2/a.jpg`.
  const prefix = `${withoutFileScheme(folderUri)}/`;
  const paths = (await (await openFileCache()).keys()).map(({ url }) => new URL(url).pathname);
  return paths.filter((path) => path.startsWith(prefix)).map((path) => path.slice(prefix.length));
}

async function removeFolder(folderUri: string): Promise<void> {
  const paths = await pathsUnder(folderUri);
  await Promise.all(paths.map((path) => files.remove(`${folderUri}/${path}`)));
}

export const files: Files = {
  uriIn: (folder, name) => `${FILES_ROOT}/${folder}/${name}`,
  toUri: withoutFileScheme,
  // Any failed read counts as a missing file.
  sizeOf: (uri) =>
    readBlob(uri).then(
      (blob) => blob.size,
      () => null,
    ),
  async read(uri, encoding) {
    const blob = await readBlob(uri);
    return encoding === 'base64' ? base64.encode(new Uint8Array(await blob.arrayBuffer())) : blob.text();
  },
  readBytes: async (uri) => new Uint8Array(await (await readBlob(uri)).arrayBuffer()),
  // The whole file comes as a single piece, so an empty file still gives one call, with no bytes
  // in it.
  async readPieces(uri, take) {
    take(await files.readBytes(uri));
  },
  writeParts: (uri, parts) => writeBlob(uri, new Blob(parts)),
  write(uri, content, encoding) {
    // Bytes are stored as they are, whatever the encoding says.
    const isEncoded = typeof content === 'string' && encoding === 'base64';
    return writeBlob(uri, new Blob([isEncoded ? new Uint8Array(base64.decode(content)) : content]));
  },
  copy: async (from, to) => writeBlob(to, await readBlob(from)),
  async remove(uri) {
    await (await openFileCache()).delete(withoutFileScheme(uri));
  },
  // A path that still has a slash lies in a sub-folder: `a.jpg` stays, `gallery/a.jpg` goes.
  namesIn: async (folderUri) => (await pathsUnder(folderUri)).filter((path) => !path.includes('/')),
  removeFolder,
  clearCache: () => removeFolder(`${FILES_ROOT}/cache`),
};
