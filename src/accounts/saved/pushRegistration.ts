import { Fennik } from '@/core/api/Fennik';
import { Notification } from '@/core/api/Notification';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { getFCMToken } from '@/core/push/getFCMToken';
import { isUsableToken } from '@/core/session/jwt';
import { apiPath } from '@/lib/apiPath';

import { rawFetch } from './rawFetch';

const WITHDRAWAL_TIMEOUT_MS = 8000;

/** A failure is made up for at the next start, which registers again. */
export async function registerFcmForActive() {
  const token = await getFCMToken();
  if (token)
    await Promise.allSettled([
      Notification.setFcmToken({ devicetoken: token }),
      Fennik.addFcmToken({ fcmToken: token }),
    ]);
}

/** Stops the main API's pushes to this phone for the account that `token` belongs to. */
export async function unregisterFcmFor(token: string | null) {
  const deviceToken = isUsableToken(token) && (await getFCMToken());
  if (!deviceToken) return;
  await rawFetch(FennikBaseUrl + apiPath`fcm-token/${deviceToken}`, {
    method: 'DELETE',
    token,
    timeoutMs: WITHDRAWAL_TIMEOUT_MS,
  });
}
