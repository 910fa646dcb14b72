/*
 * Supplies the emojis by category and keeps the most recently used ones in storage.
 */
import { uniq } from 'es-toolkit';

import { quietStorage } from '@/core/storage/quietStorage';
import { readList, readText } from '@/lib/read';

const RECENT_KEY = 'emoji:recent';
const MAX_RECENT = 32;
/** Older phones draw newer emoji as empty boxes. */
const NEWEST_VERSION = 13;

export async function loadEmojis() {
  // Imported inside the function, so the large table is not loaded along with this module.
  const { default: groups } = await import('unicode-emoji-json/data-by-group.json');
  return groups.flatMap(({ slug: group, emojis }) =>
    emojis
      .filter((entry) => Number(entry.emoji_version) <= NEWEST_VERSION)
      .map(({ emoji, name }) => ({ emoji, name, group })),
  );
}

export const readRecentEmojis = async () => readList(await quietStorage.getJson(RECENT_KEY), readText);

export async function rememberEmoji(emoji: string): Promise<void> {
  // `uniq` keeps the first of two equals, so picking 🌊 again moves it to the front. Past 32, the
  // oldest drops off.
  await quietStorage.setJson(RECENT_KEY, uniq([emoji, ...(await readRecentEmojis())]).slice(0, MAX_RECENT));
}
