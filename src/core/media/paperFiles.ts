import { files } from '@/platform/files';
import { randomUuid } from '@/platform/random';

const FOLDER = 'papers';
/** Where the library for picking leaves its copies. */
const PICKED_FOLDER = 'ImagePicker';

/** Moves a photo or a PDF of a document to where nothing outlives the app, as the form that holds it does not either. */
export async function moveToPapers(uri: string, format: string): Promise<string> {
  const paper = files.uriIn('cache', `${FOLDER}/${randomUuid()}.${format}`);
  await files.copy(uri, paper);
  await files.remove(uri);
  return paper;
}

/**
 * For the start of the app, before any form is open: Android may have ended the last run with one, most likely while the
 * camera was in front. A JPEG that got to the form was made anew elsewhere, so what was picked then is nobody's.
 */
export async function wipePapers(): Promise<void> {
  const picked = files.uriIn('cache', PICKED_FOLDER);
  const photos = (await files.namesIn(picked).catch(() => [])).filter((name) => /\.jpe?g$/i.test(name));
  await Promise.allSettled([
    files.removeFolder(files.uriIn('cache', FOLDER)),
    ...photos.map((name) => files.remove(`${picked}/${name}`)),
  ]);
}
