import { quietly, quietStorage } from '@/core/storage/quietStorage';
import { onAccountChange } from '@/lib/accountChange';
import { parseJson, readNumber, readOneOf, readRecord } from '@/lib/read';
import { storage } from '@/platform/storage';
import { readLinkPreview, type LinkPreview } from '@/social/post/LinkPreview';

import { OWN_KINDS } from './previewRules';

const KEY_PREFIX = 'lp:v2:';
const MAX_AGE_MS = 86_400_000;

let removal: Promise<unknown> = Promise.resolve();

/** Null when the address is known to have no preview, undefined when nothing fresh is stored. */
export async function readStoredPreview(url: string): Promise<LinkPreview | null | undefined> {
  await removal;
  const { at, data } = readRecord(await quietStorage.getJson(KEY_PREFIX + url));
  const isFresh = Date.now() - (readNumber(at) ?? 0) < MAX_AGE_MS;
  return isFresh ? (readLinkPreview(data, url) ?? null) : undefined;
}

export const storePreview = (url: string, data: LinkPreview | null) =>
  quietStorage.setJson(KEY_PREFIX + url, { at: Date.now(), data });

function holdsOwnKind(entry: string | null | undefined): boolean {
  const { kind } = readRecord(readRecord(parseJson(entry)).data);
  return readOneOf(kind, Object.values(OWN_KINDS)) !== undefined;
}

async function removeOwnKinds() {
  const keys = (await storage.getAllKeys()).filter((key) => key.startsWith(KEY_PREFIX));
  const entries = await storage.multiGet(keys);
  await storage.multiRemove(keys.filter((_, index) => holdsOwnKind(entries[index])));
}

/** Previews of our own posts, chats and groups show what one member may see, so they leave with that member. */
export function watchStoredPreviews() {
  return onAccountChange(() => {
    removal = quietly('removing link previews', removeOwnKinds);
  });
}
