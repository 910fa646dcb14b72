import { mainApi } from '@/core/http/apiClient';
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
  return readId(readRecord(readRecord(body).data).sessionId);
}

export async function postEvents(sessionId: string, events: AnalyticsEvent[]) {
  await mainApi.post('analytics/events', { sessionId, events });
}
