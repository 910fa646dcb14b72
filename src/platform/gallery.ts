import { getAssetsAsync, requestPermissionsAsync, saveToLibraryAsync } from 'expo-media-library/legacy';

import { mimeTypeOf } from '@/lib/mimeTypeOf';
import { files } from '@/platform/files';
import type { PickedAsset } from '@/platform/pickers';

export interface GalleryItem extends PickedAsset {
  id: string;
  /** What an image view draws for the item, a video included. */
  previewUri: string;
  createdAt: number;
}

export interface GalleryPage {
  items: GalleryItem[];
  /** Pass it as `after` for the next page; absent on the last. */
  next?: string;
}

/** The phone's photo library. */
export interface Gallery {
  /** Newest first. Ask for the photo permission before. */
  list(options: { first: number; after?: string; kind?: 'photo' | 'video' | 'mixed' }): Promise<GalleryPage>;
  /** Asks for the permission to write, and rejects when it is refused. */
  save(uri: string, kind: 'photo' | 'video'): Promise<void>;
}

/** The library sorts a file by its extension, and rejects one that has none it knows. */
async function withMediaExtension(uri: string, kind: 'photo' | 'video'): Promise<string> {
  if (mimeTypeOf(uri)?.startsWith(kind === 'photo' ? 'image/' : 'video/')) return uri;
  const copy = files.uriIn('cache', `${Date.now()}.${kind === 'photo' ? 'jpg' : 'mp4'}`);
  await files.copy(uri, copy);
  return copy;
}

/** The library puts a raw path after "file://", so a space, "#" or "[" in it would break whoever parses it. */
const escapePath = (uri: string) => uri.replace(/(?<=\/)[^/]+/g, encodeURIComponent);

export const gallery: Gallery = {
  async list({ first, after, kind = 'mixed' }) {
    const page = await getAssetsAsync({
      first,
      after,
      mediaType: kind === 'mixed' ? ['photo', 'video'] : kind,
      sortBy: 'modificationTime',
    });
    const items = page.assets.map(
      ({ id, uri: rawUri, filename, mediaType, width, height, duration, modificationTime }): GalleryItem => {
        const uri = escapePath(rawUri);
        const common = {
          id,
          uri,
          previewUri: uri,
          width,
          height,
          name: filename,
          createdAt: modificationTime,
        };
        return mediaType === 'video'
          ? {
              ...common,
              kind: 'video',
              mimeType: mimeTypeOf(filename) ?? 'video/mp4',
              durationMs: duration * 1000,
            }
          : { ...common, kind: 'photo', mimeType: mimeTypeOf(filename) ?? 'image/jpeg' };
      },
    );
    return { items, next: page.hasNextPage ? page.endCursor : undefined };
  },

  async save(uri, kind) {
    await requestPermissionsAsync(true, ['photo', 'video']);
    await saveToLibraryAsync(await withMediaExtension(files.toUri(uri), kind));
  },
};
