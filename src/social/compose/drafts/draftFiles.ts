import { attempt } from 'es-toolkit';

import type { PickedMedia } from '@/core/media/PickedMedia';
import { files } from '@/platform/files';

const FOLDER = 'post-drafts';
const TOKEN = 'draft-file:';
/** Ends the token of a file that was given as an address and not as a bare path. */
const ADDRESS_MARK = '|f';
const FILE_SCHEME = 'file://';
const MAX_NAME_LENGTH = 60;

/** By draft id, then by source: what stands for that file in the stored draft. A file is copied once. */
const copies = new Map<string, Map<string, string>>();

const isLocalPath = (value: string) => value.startsWith(FILE_SCHEME) || /^\/(?!\/)/.test(value);
const uriOf = (relativePath: string) => files.uriIn('documents', `${FOLDER}/${relativePath}`);
const withoutMark = (token: string) =>
  token.endsWith(ADDRESS_MARK) ? token.slice(0, -ADDRESS_MARK.length) : token;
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

function resolveValue(value: string): string {
  if (!value.startsWith(TOKEN)) return value;
  const uri = uriOf(withoutMark(value).slice(TOKEN.length));
  return value.endsWith(ADDRESS_MARK) ? uri : uri.replace(FILE_SCHEME, '');
}

/** Tokens become paths. They are stored relative because the documents folder can move. */
export const withResolvedFiles = (media: readonly PickedMedia[]) => mapTexts(media, resolveValue);

export const withCopiedFiles = (draftId: string, media: readonly PickedMedia[]) =>
  mapTexts(media, (value) => copies.get(draftId)?.get(value) ?? value);

async function persistFile(draftId: string, source: string, counter: number): Promise<string> {
  const tokenOf = (name: string) =>
    `${TOKEN}${draftId}/${name}${source.startsWith(FILE_SCHEME) ? ADDRESS_MARK : ''}`;
  const ownName = nameInDraft(draftId, source);
  if (ownName) return tokenOf(ownName);

  const [, decoded] = attempt(() => decodeURI(source));
  const base = ((decoded ?? source).split('/').at(-1) || 'file').replaceAll(/[^\w.-]/g, '_');
  const name = `${Date.now().toString(36)}-${counter}-${base.slice(-MAX_NAME_LENGTH)}`;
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
  const inUse = new Set(textsOf(stored).map(withoutMark));
  const known = copies.get(draftId);
  for (const name of await files.namesIn(uriOf(draftId))) {
    const token = `${TOKEN}${draftId}/${name}`;
    if (inUse.has(token)) continue;
    for (const [source, copy] of known ?? []) if (withoutMark(copy) === token) known?.delete(source);
    await files.remove(uriOf(`${draftId}/${name}`));
  }
}

export function removeDraftFolder(draftId: string): Promise<void> {
  copies.delete(draftId);
  return files.removeFolder(uriOf(draftId));
}
