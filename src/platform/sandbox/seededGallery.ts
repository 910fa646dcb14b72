/*
 * Fetches the sandbox's list of samples, stores their files under `gallery/` in the documents
 * folder and returns items that point to these local copies. The downloads run side by side, yet
 * the result keeps the order of the list. One failed download rejects the whole gallery.
 */
import axios from 'axios';

import { sandboxOrigin } from '@/env';
import { HOUR_MS } from '@/lib/durations';
import { readBlob, writeBlob } from '@/platform/browser/fileCache';
import { files } from '@/platform/files';
import type { GalleryItem } from '@/platform/gallery';

interface SeededItem extends Pick<GalleryItem, 'id' | 'kind' | 'width' | 'height' | 'durationMs'> {
  url: string;
  thumbnailUrl: string;
  filename: string;
  mimetype: string;
}

async function keep(url: string, name: string): Promise<string> {
  const uri = files.uriIn('documents', `gallery/${name}`);
  await writeBlob(uri, await readBlob(url));
  return uri;
}

/** Copies the sandbox's sample photos and clips to this browser, as if its camera had taken them. */
export async function seededGallery(): Promise<GalleryItem[]> {
  const { data } = await axios.get<SeededItem[]>(`${sandboxOrigin}/__sandbox/gallery`);
  return Promise.all(
    data.map(async ({ url, thumbnailUrl, filename, mimetype, ...item }, index) => {
      const uri = await keep(url, filename);
      // A video gets its thumbnail stored beside it, `clip.mp4` giving `clip.mp4.jpg`. Anything
      // else is its own preview.
      const previewUri = item.kind === 'video' ? await keep(thumbnailUrl, `${filename}.jpg`) : uri;
      // The index sets the age: item 0 is dated now and item 3 three hours earlier, so the list
      // runs from newest to oldest.
      return {
        ...item,
        uri,
        previewUri,
        name: filename,
        mimeType: mimetype,
        createdAt: Date.now() - index * HOUR_MS,
      };
    }),
  );
}
