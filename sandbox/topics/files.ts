/*
 * Serves seed files from disk, and keeps uploaded ones in the shared store under their key. The
 * key pattern also matches slashes, so the two fixed GET routes must stay ahead of the general
 * one.
 */
import { join } from 'node:path';

import { mimetypeOf, serveBytes, serveFromDisk } from '../http/serveBytes.ts';
import { storeBytes, storedFiles, storeFile } from '../kit/files.ts';
import { found } from '../kit/refuse.ts';
import { openRoutes } from '../kit/routes.ts';

const SEED_DIR = join(import.meta.dirname, '../media/files');

const files = openRoutes('/files');

files.get('seed/:path{.+}', async ({ params, request }) =>
  found(await serveFromDisk(request, SEED_DIR, params.path), 'FILE_NOT_FOUND'),
);

// The app tells a default picture by this form of its address.
files.get('defaults/avatar-1.jpg', ({ request }) => serveFromDisk(request, SEED_DIR, 'defaults/avatar.jpg'));

files.get(':key{.+}', ({ params, request }) => {
  const { bytes, mimetype } = found(storedFiles().get(params.key), 'FILE_NOT_FOUND');
  return serveBytes(request, bytes, mimetype);
});

// Takes the raw request body, whereas POST takes a form file. Without a Content-Type header, the
// type follows from the key.
files.put(':key{.+}', async ({ params: { key }, request }) => {
  const { url } = storeBytes(
    key,
    await request.bytes(),
    request.headers.get('Content-Type') ?? mimetypeOf(key),
  );
  return { url };
});

files.post(':key{.+}', async ({ params, body }) => {
  const { url } = await storeFile(body.file('file'), params.key);
  return { url };
});

// An unknown key is no error, since the result of the deletion is dropped.
files.delete(':key{.+}', ({ params }) => void storedFiles().delete(params.key));
