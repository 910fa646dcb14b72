import { files } from '@/platform/files';
import { randomUuid } from '@/platform/random';

const FOLDER = 'papers';

/** Moves a photo or a PDF of a document to where nothing outlives the app, as the form that holds it does not either. */
export async function moveToPapers(uri: string, format: string): Promise<string> {
  const paper = files.uriIn('cache', `${FOLDER}/${randomUuid()}.${format}`);
  await files.copy(uri, paper);
  await files.remove(uri);
  return paper;
}

/** For the start of the app, before any form is open: Android may have ended the last run with one. */
export async function wipePapers(): Promise<void> {
  await files.removeFolder(files.uriIn('cache', FOLDER)).catch(() => undefined);
}
