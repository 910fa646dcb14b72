/*
 * Reports that an announcement or a store promotion was opened, both through one helper that drops
 * unusable ids and swallows failures, so that opening the target never depends on it.
 */
import { mainApi, marketApi } from '@/core/http/apiClient';
import type { PushPayload } from '@/core/push/PushPayload';
import { isUsableToken } from '@/core/session/jwt';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { apiPath } from '@/lib/apiPath';

async function report(id: string | undefined, send: (id: string) => Promise<unknown>) {
  // Digits only: '901' goes on, while undefined, '' or 'a1' ends here without a request.
  if (!id || !/^\d+$/.test(id)) return;
  try {
    if (isUsableToken(await getAuthTokenAsync())) await send(id);
  } catch {
    // Only a statistic is lost.
  }
}

export async function trackAnnouncementOpen({ notifyType, announcementId }: PushPayload) {
  if (notifyType === 'NEW_ANNOUNCEMENT')
    await report(announcementId, (id) => mainApi.post(apiPath`announcements/${id}/open`, {}));
}

export function trackStorePromoOpen(campaignId: string | undefined) {
  return report(campaignId, (id) => marketApi.post(apiPath`store-push/opened/${id}`, {}));
}
