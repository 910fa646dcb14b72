import { copyName, draftToken, isLocalPath, resolveToken } from '@/core/media/draftTokens';
import { withoutFileScheme } from '@/lib/fileNames';
import { files } from '@/platform/files';

import type { StoryDraftData } from './StoryDraft';

const FOLDER = 'story-drafts';
const MEDIA_FILE_FIELDS = [
  'path',
  'thumbnailUrl',
  'originalPath',
  'originalThumbnailUrl',
  'overlayPath',
] as const;

const uriOf = (relativePath: string) => files.uriIn('documents', `${FOLDER}/${relativePath}`);
const inDraftsFolder = (relativePath: string) => withoutFileScheme(uriOf(relativePath));

/** Converts the fields that name files, and never what the member typed. */
async function mapFiles(
  data: StoryDraftData,
  convert: (text: string) => string | Promise<string>,
): Promise<StoryDraftData> {
  const media = { ...data.media };
  for (const field of MEDIA_FILE_FIELDS) {
    const value = media[field];
    if (value) media[field] = await convert(value);
  }
  const layers = [];
  for (const layer of data.layers)
    layers.push(layer.kind === 'photo' ? { ...layer, uri: await convert(layer.uri) } : layer);
  return { ...data, media, layers };
}

async function toToken(draftId: string, uri: string, ordinal: number): Promise<string> {
  const tokenFor = (name: string) => draftToken(`${draftId}/${name}`, uri);
  try {
    const path = decodeURI(withoutFileScheme(uri));
    const [, ownName] = path.split(`/${FOLDER}/${draftId}/`);
    if (ownName) return tokenFor(ownName);
    if ((await files.sizeOf(path)) === null) return uri;
    const name = copyName(path, ordinal);
    await files.copy(path, inDraftsFolder(`${draftId}/${name}`));
    return tokenFor(name);
  } catch {
    // The draft is still worth saving: it keeps pointing at the file where it lies.
    return uri;
  }
}

/** Copies the local files into the draft's folder. Tokens then name them. */
export function keepDraftFiles(draftId: string, data: StoryDraftData) {
  let ordinal = 0;
  return mapFiles(data, (text) => (isLocalPath(text) ? toToken(draftId, text, ordinal++) : text));
}

export const resolveDraftFiles = (data: StoryDraftData) =>
  mapFiles(data, (text) => resolveToken(text, uriOf));

/** Never rejects: a folder left behind only takes up room. */
export const removeDraftFiles = (draftId: string) =>
  files.removeFolder(inDraftsFolder(draftId)).catch(() => undefined);
