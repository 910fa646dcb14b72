import { readList, readRecord, readText } from '@/lib/read';

import type { MediaFile } from './MediaFile';

type Named = Partial<Pick<MediaFile, 'url' | 'filename'>>;

/** What files are known by. */
export const readFileNames = (files: unknown): Named[] =>
  readList(files, (value) => {
    const { url, filename } = readRecord(value);
    return { url: readText(url), filename: readText(filename) };
  });

/**
 * Tells what a form has made from what another phone of the member has published meanwhile. Without files on either side
 * nothing speaks against it. The server can give a video a new address.
 */
export const sharesFile = (made: readonly Named[], sent: readonly Named[]) =>
  made.length === 0 ||
  sent.length === 0 ||
  made.some((file) => sent.some(({ url, filename }) => url === file.url || filename === file.filename));
