import { base64 } from '@scure/base';

import {
  FILES_ROOT,
  openFileCache,
  readBlob,
  withoutFileScheme,
  writeBlob,
} from '@/platform/browser/fileCache';
import type { Files } from '@/platform/files';

async function removeFolder(uri: string) {
  const cache = await openFileCache();
  const inside = (await cache.keys()).filter(({ url }) =>
    new URL(url).pathname.startsWith(`${withoutFileScheme(uri)}/`),
  );
  await Promise.all(inside.map((request) => cache.delete(request)));
}

export const files: Files = {
  uriIn: (folder, name) => `${FILES_ROOT}/${folder}/${name}`,
  toUri: withoutFileScheme,
  sizeOf: (uri) =>
    readBlob(uri).then(
      (blob) => blob.size,
      () => null,
    ),
  async read(uri, encoding) {
    const blob = await readBlob(uri);
    return encoding === 'base64' ? base64.encode(new Uint8Array(await blob.arrayBuffer())) : blob.text();
  },
  write(uri, content, encoding) {
    const isEncoded = typeof content === 'string' && encoding === 'base64';
    return writeBlob(uri, new Blob([isEncoded ? new Uint8Array(base64.decode(content)) : content]));
  },
  copy: async (from, to) => writeBlob(to, await readBlob(from)),
  async remove(uri) {
    await (await openFileCache()).delete(withoutFileScheme(uri));
  },
  removeFolder,
  clearCache: () => removeFolder(`${FILES_ROOT}/cache`),
};
