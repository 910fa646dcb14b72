import { files } from '@/platform/files';

import type { StoryDraftData } from './StoryDraft';

const FOLDER = 'story-drafts';
const SCHEME = 'file://';
const TOKEN = 'draft-file:';
const HAD_SCHEME = '|f';
const MAX_NAME_LENGTH = 60;
const MEDIA_FILE_FIELDS = [
  'path',
  'thumbnailUrl',
  'originalPath',
  'originalThumbnailUrl',
  'overlayPath',
] as const;

const withoutScheme = (uri: string) => (uri.startsWith(SCHEME) ? uri.slice(SCHEME.length) : uri);
const isLocalPath = (text: string) => /^(file:\/\/|\/(?!\/))/.test(text);
const inDraftsFolder = (name: string) => withoutScheme(files.uriIn('documents', `${FOLDER}/${name}`));
const cleanedName = (path: string) =>
  (path.split('/').pop() || 'file').replace(/[^\w.-]/g, '_').slice(-MAX_NAME_LENGTH);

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
  const tokenFor = (name: string) => `${TOKEN}${draftId}/${name}${uri.startsWith(SCHEME) ? HAD_SCHEME : ''}`;
  try {
    const path = decodeURI(withoutScheme(uri));
    const [, ownName] = path.split(`/${FOLDER}/${draftId}/`);
    if (ownName) return tokenFor(ownName);
    if ((await files.sizeOf(path)) === null) return uri;
    const name = `${Date.now().toString(36)}-${ordinal}-${cleanedName(path)}`;
    await files.copy(path, inDraftsFolder(`${draftId}/${name}`));
    return tokenFor(name);
  } catch {
    // The draft is still worth saving: it keeps pointing at the file where it lies.
    return uri;
  }
}

function toPath(text: string): string {
  if (!text.startsWith(TOKEN)) return text;
  const name = text.slice(TOKEN.length);
  return name.endsWith(HAD_SCHEME)
    ? SCHEME + inDraftsFolder(name.slice(0, -HAD_SCHEME.length))
    : inDraftsFolder(name);
}

/** Copies the local files into the draft's folder. Tokens name them, because the app's folder can move. */
export function keepDraftFiles(draftId: string, data: StoryDraftData) {
  let ordinal = 0;
  return mapFiles(data, (text) => (isLocalPath(text) ? toToken(draftId, text, ordinal++) : text));
}

export const resolveDraftFiles = (data: StoryDraftData) => mapFiles(data, toPath);

/** Never rejects: a folder left behind only takes up room. */
export const removeDraftFiles = (draftId: string) =>
  files.removeFolder(inDraftsFolder(draftId)).catch(() => undefined);
