import { FennikBaseUrl, StoreBaseUrl } from '@/core/http/baseUrls';
import { getFCMToken } from '@/core/push/getFCMToken';
import { quietly, quietStorage } from '@/core/storage/quietStorage';
import { readRecord } from '@/lib/read';

import { findAccount, withAccountChanged } from './AccountArchive';
import { loadArchive, updateArchive } from './archiveStore';
import { markNeedsReauth } from './markNeedsReauth';
import { rawFetch } from './rawFetch';
import { refreshTokens } from './refreshTokens';
import { isReady, type SavedAccount } from './SavedAccount';

/** The stamp of each account's last registration. */
const MEMO_KEY = 'cq.accounts.fcm.v1';

let isRunning = false;

const todaysStamp = (deviceToken: string) =>
  `${deviceToken.slice(-16)}|${new Date().toISOString().slice(0, 10)}`;

/** Answers whether the main API took the registration. */
async function register(account: SavedAccount, deviceToken: string, mayRefresh = true): Promise<boolean> {
  const post = (url: string, body: object) => rawFetch(url, { method: 'POST', token: account.token, body });

  const answer = await post(`${FennikBaseUrl}fcm-token`, { fcmToken: deviceToken });
  if (!answer) return false;
  if (answer.status !== 401) {
    void post(`${StoreBaseUrl}users/storeDeviceToken`, { devicetoken: deviceToken });
    return answer.ok;
  }

  // The access token may only have expired.
  const { userId, token, refreshToken } = account;
  const fresh = mayRefresh && token ? await refreshTokens({ token, refreshToken }) : 'refused';
  if (fresh === 'refused') await markNeedsReauth(userId);
  if (typeof fresh === 'string') return false;

  // A PIN recovery may have taken the session away meanwhile, and it must not come back.
  await updateArchive((archive) =>
    findAccount(archive, userId)?.token === token ? withAccountChanged(archive, userId, fresh) : archive,
  );
  return register({ ...account, ...fresh }, deviceToken, false);
}

async function registerOthers(force: boolean) {
  const { accounts } = await loadArchive();
  const deviceToken = accounts.length > 1 && (await getFCMToken());
  if (!deviceToken) return;

  const memo = readRecord(await quietStorage.getJson(MEMO_KEY));
  const stamp = todaysStamp(deviceToken);
  for (const { userId } of accounts) {
    // Read anew: the member may have switched or removed an account during the earlier requests.
    const archive = await loadArchive();
    const account = findAccount(archive, userId);
    const isDue = userId !== archive.activeUserId && (force || memo[userId] !== stamp);
    if (isDue && account && isReady(account) && (await register(account, deviceToken))) memo[userId] = stamp;
  }
  await quietStorage.setJson(MEMO_KEY, memo);
}

/** Registers this phone for the pushes of the accounts not in use, once a day unless forced. Never rejects. */
export async function registerFcmForAllAccounts(force = false) {
  if (isRunning) return;
  isRunning = true;
  await quietly('registering the saved accounts for push', () => registerOthers(force));
  isRunning = false;
}
