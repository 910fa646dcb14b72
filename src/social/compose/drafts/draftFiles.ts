import { attempt } from 'es-toolkit';

import { copyName, draftToken, isLocalPath, pathInToken, resolveToken } from '@/core/media/draftTokens';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { files } from '@/platform/files';

const FOLDER = 'post-drafts';

/** By draft id, then by source: what stands for that file in the stored draft. A file is copied once. */
const copies = new Map<string, Map<string, string>>();

const uriOf = (relativePath: string) => files.uriIn('documents', `${FOLDER}/${relativePath}`);
const textsOf = (media: readonly PickedMedia[]) =>
  media.flatMap((item) => Object.values(item).filter((value) => typeof value === 'string'));

/** Any text member of an item may name a file. */
const mapTexts = (media: readonly PickedMedia[], replace: (value: string) => string): PickedMedia[] =>
  media.map((item) => ({
    ...item,
    ...Object.fromEntries(
      Object.entries(item).flatMap(([field, value]) =>
        typeof value === 'string' ? [[field, replace(value)]] : [],
      ),
    ),
  }));

/** The file's name, when it is one of the draft's own copies. */
export const nameInDraft = (draftId: string, path: string): string | undefined =>
  path.split(`/${FOLDER}/${draftId}/`)[1];

export const withResolvedFiles = (media: readonly PickedMedia[]) =>
  mapTexts(media, (value) => resolveToken(value, uriOf));

export const withCopiedFiles = (draftId: string, media: readonly PickedMedia[]) =>
  mapTexts(media, (value) => copies.get(draftId)?.get(value) ?? value);

async function persistFile(draftId: string, source: string, counter: number): Promise<string> {
  const tokenOf = (name: string) => draftToken(`${draftId}/${name}`, source);
  const ownName = nameInDraft(draftId, source);
  if (ownName) return tokenOf(ownName);

  const [, decoded] = attempt(() => decodeURI(source));
  const name = copyName(decoded ?? source, counter);
  await files.copy(source, uriOf(`${draftId}/${name}`));
  return tokenOf(name);
}

/** Copies the local files that the draft has no copy of yet, and tells whether there were any. */
export async function copyNewFiles(draftId: string, media: readonly PickedMedia[]): Promise<boolean> {
  const known = copies.get(draftId) ?? new Map<string, string>();
  copies.set(draftId, known);
  const sources = [...new Set(textsOf(media))].filter((value) => isLocalPath(value) && !known.has(value));
  for (const [counter, source] of sources.entries()) {
    // Without a copy the draft still opens for as long as the original is there.
    known.set(source, await persistFile(draftId, source, counter).catch(() => source));
  }
  return sources.length > 0;
}

/** Deletes the copies that the stored media no longer name. */
export async function cleanFolder(draftId: string, stored: readonly PickedMedia[]): Promise<void> {
  const inUse = new Set(textsOf(stored).map(pathInToken));
  const known = copies.get(draftId);
  for (const name of await files.namesIn(uriOf(draftId))) {
    const path = `${draftId}/${name}`;
    if (inUse.has(path)) continue;
    for (const [source, copy] of known ?? []) if (pathInToken(copy) === path) known?.delete(source);
    await files.remove(uriOf(path));
  }
}

export function removeDraftFolder(draftId: string): Promise<void> {
  copies.delete(draftId);
  return files.removeFolder(uriOf(draftId));
}
