/*
 * Wraps addresses and uploaded files into media records for listings, sharing one id counter.
 */
import { storeFile } from '../../kit/files.ts';
import { createIds } from '../../kit/state.ts';
import type { StoredMedium } from './Listing.ts';

const nextMediumId = createIds(1);

/**
 * Without a slash, `lastIndexOf` gives -1 and the whole address becomes the alt text.
 */
export const storedMedium = (url: string, altText = url.slice(url.lastIndexOf('/') + 1)): StoredMedium => ({
  id: nextMediumId(),
  url,
  type: url.endsWith('.mp4') ? 'VIDEO' : 'IMAGE',
  altText,
});

/** Keeps what a seller uploads with a product, in order. */
export const storeMedia = (files: File[]) =>
  Promise.all(files.map(async (file) => storedMedium((await storeFile(file)).url, file.name)));
