/*
 * Keeps a gallery among the app's documents: the media files under `gallery/`, and a JSON index of
 * the items. Listing cuts a page out of the index, and saving stores the file, measures the copy
 * and puts its entry at the front.
 */
import { createQueue } from '@/lib/createQueue';
import { fileNameFromUrl, safeName } from '@/lib/fileNames';
import { mimeTypeOf } from '@/lib/mimeTypeOf';
import { measureAsset } from '@/platform/browser/measureAsset';
import { compression } from '@/platform/compression';
import { files } from '@/platform/files';
import type { Gallery, GalleryItem } from '@/platform/gallery';
import { permissions } from '@/platform/permissions';

const INDEX_URI = files.uriIn('documents', 'gallery.json');

const { seededGallery }: { seededGallery?: () => Promise<GalleryItem[]> } =
  process.env.EXPO_PUBLIC_SANDBOX === '1' ? require('./sandbox/seededGallery') : {};

/** How many photos a member chooses who allows only some. */
const CHOSEN_ITEMS = 2;

/**
 * Saving reads the index and writes it back, so two saves at the same time could lose one of the
 * entries without this queue.
 */
const inTurn = createQueue();

const writeIndex = (items: GalleryItem[]) => files.write(INDEX_URI, JSON.stringify(items));

async function readIndex(): Promise<GalleryItem[]> {
  // The first read creates the index, from the seeded items if there are any.
  if ((await files.sizeOf(INDEX_URI)) === null) await writeIndex((await seededGallery?.()) ?? []);
  return JSON.parse(await files.read(INDEX_URI));
}

async function keep(source: string, name: string): Promise<string> {
  const uri = files.uriIn('documents', `gallery/${name}`);
  await files.copy(source, uri);
  return uri;
}

export const gallery: Gallery = {
  async list({ first, after, kind = 'mixed' }) {
    const access = await permissions.check('photos');
    if (access === 'denied') throw new Error('Missing MEDIA_LIBRARY permissions.');
    // The limit comes before the filter, so a request for videos may find none among the two
    // chosen items.
    const open = (await inTurn(readIndex)).slice(0, access === 'limited' ? CHOSEN_ITEMS : undefined);
    const all = open.filter((item) => kind === 'mixed' || item.kind === kind);
    // Without `after`, or with an id that is gone, findIndex gives -1 and the page starts at 0.
    // With the id at index 4, `first` 3 and 10 items, the page is 5 to 7, and `next` is the id of
    // item 7.
    const start = all.findIndex(({ id }) => id === after) + 1;
    const items = all.slice(start, start + first);
    return { items, next: start + first < all.length ? items.at(-1)?.id : undefined };
  },

  async save(source, kind) {
    if ((await permissions.request('saveMedia')) !== 'granted')
      throw new Error('Missing MEDIA_LIBRARY write permission.');
    const id = crypto.randomUUID();
    const name = safeName(fileNameFromUrl(source));
    // The id as a folder keeps two files of the same name apart.
    const uri = await keep(source, `${id}/${name}`);
    const asset = await measureAsset({
      uri,
      name,
      mimeType: mimeTypeOf(name) ?? (kind === 'video' ? 'video/mp4' : 'image/jpeg'),
    });
    const previewUri =
      kind === 'video' ? await keep((await compression.videoThumbnail(uri)).uri, `${id}.jpg`) : uri;
    // The entry comes last, so the index never names a file that could not be stored.
    await inTurn(async () =>
      writeIndex([{ ...asset, id, previewUri, createdAt: Date.now() }, ...(await readIndex())]),
    );
  },
};
