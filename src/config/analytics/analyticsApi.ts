/*
 * Talks to two analytics endpoints of the main API: one call opens a session and yields its id,
 * the other delivers a batch of events under such an id. Neither catches a failed request, so the
 * caller decides about waiting and retrying.
 */
import { mainApi } from '@/core/http/apiClient';
import { bearerHeader } from '@/core/http/bearerHeader';
import { readId, readRecord } from '@/lib/read';
import { deviceInfo } from '@/platform/deviceInfo';

import type { AnalyticsEvent } from './AnalyticsEvent';
import { getInstallId } from './getInstallId';

export async function postSession(): Promise<string | undefined> {
  const body = await mainApi.post('analytics/session', {
    installId: await getInstallId(),
    platform: 'android',
    appVersion: deviceInfo.version,
    osVersion: deviceInfo.osVersion,
    locale: deviceInfo.locale(),
    timezone: deviceInfo.timeZone(),
  });
  // The request may succeed and the id still be undefined, so a caller has to test it before
  // sending events.
  return readId(readRecord(readRecord(body).data).sessionId);
}

/** `token` is that of a member who has just left, and otherwise the one held. */
export async function postEvents(sessionId: string, events: AnalyticsEvent[], token?: string | null) {
  await mainApi.post('analytics/events', { sessionId, events }, { headers: bearerHeader(token) });
}
