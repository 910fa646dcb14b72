import { Fennik } from '@/core/api/Fennik';
import { mainApi } from '@/core/http/apiClient';
import { readList, readRecord, unwrapData } from '@/lib/read';

import { hasVideo, readExploreItem, readReelItem, type ExploreItem } from './ExploreItem';

const LIMIT = 30;
const TIMEOUT_MS = 15_000;

/** A source that fails counts as empty, so that the next one gets its turn. */
const listOf = (request: Promise<unknown>) =>
  request.then(
    (answer) => readRecord(unwrapData(answer)).list,
    () => [],
  );

/** The suggested reels, else the videos among the explore posts. Never rejects. */
export async function fetchExploreItems(): Promise<ExploreItem[]> {
  const reels = readList(await listOf(Fennik.getSuggestedReels(LIMIT, TIMEOUT_MS)), readReelItem);
  if (reels.length > 0) return reels;

  const posts = await listOf(
    mainApi.get('post/explore', { params: { limit: LIMIT }, timeoutMs: TIMEOUT_MS }),
  );
  return readList(posts, readExploreItem).filter(hasVideo);
}
