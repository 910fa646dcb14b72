import { mainApi } from '@/core/http/apiClient';
import { createAccountStore } from '@/lib/createAccountStore';
import { readRecord } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import { readLinkPreview, type LinkPreview } from '@/social/post/LinkPreview';

import { readStoredPreview, storePreview } from './storedPreviews';

const previews = createAccountStore(() => ({
  /** Null for an address that has no preview. */
  known: new Map<string, LinkPreview | null>(),
  inFlight: new Map<string, Promise<LinkPreview | null>>(),
}));

async function load(url: string): Promise<LinkPreview | null> {
  const stored = await readStoredPreview(url);
  if (stored !== undefined) return stored;

  const answer = await mainApi.get('link-preview', { params: { url } });
  const preview = readLinkPreview(readRecord(answer).data, url) ?? null;
  void storePreview(url, preview);
  return preview;
}

/** Never fails. A failure reads as no preview and is not remembered, so the next card asks again. */
export async function fetchLinkPreview(url: string): Promise<LinkPreview | null> {
  const { known, inFlight } = previews.get();
  const ready = known.has(url) ? known.get(url) : inFlight.get(url);
  if (ready !== undefined) return ready;

  const request = load(url)
    .then((preview) => {
      known.set(url, preview);
      return preview;
    })
    .catch(() => null)
    .finally(() => inFlight.delete(url));
  inFlight.set(url, request);
  return request;
}

export function useLinkPreview(url: string | undefined): { data: LinkPreview | null; loading: boolean } {
  // Read while drawing, so that a card that comes back into view does not flash its placeholder.
  const known = useStore(previews, (all) => all.known.get(url ?? ''));
  const { data, status } = useLoad(url ? ['link-preview', url] : null, () => fetchLinkPreview(url ?? ''));
  return { data: known ?? data ?? null, loading: known === undefined && status === 'loading' };
}
