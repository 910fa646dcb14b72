import { base64 } from '@scure/base';

import {
  FILES_ROOT,
  openFileCache,
  readBlob,
  withoutFileScheme,
  writeBlob,
} from '@/platform/browser/fileCache';
import type { Files } from '@/platform/files';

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
  async clearCache() {
    const cache = await openFileCache();
    const cached = (await cache.keys()).filter(({ url }) =>
      new URL(url).pathname.startsWith(`${FILES_ROOT}/cache/`),
    );
    await Promise.all(cached.map((request) => cache.delete(request)));
  },
};
