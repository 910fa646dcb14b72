import { StoreBaseUrl } from '@/core/http/baseUrls';
import { getFCMToken } from '@/core/push/getFCMToken';
import { quietly, quietStorage } from '@/core/storage/quietStorage';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { createAccountStore } from '@/lib/createAccountStore';
import { readRecord } from '@/lib/read';

import { findAccount } from './AccountArchive';
import { loadArchive } from './archiveStore';
import { askAs } from './askAs';
import { registerFcmForActive, replaceLeftToken } from './pushRegistration';
import { rawFetch } from './rawFetch';
import { isReady } from './SavedAccount';

/** The stamp of each account's last registration. */
const MEMO_KEY = 'cq.accounts.fcm.v1';

/** Ends with the account in use: a registration that a switch overtakes never settles. */
const isRunning = createAccountStore(() => false);

const todaysStamp = (deviceToken: string) =>
  `${deviceToken.slice(-16)}|${new Date().toISOString().slice(0, 10)}`;

/** Answers whether the main API took the registration. */
async function register(userId: string, deviceToken: string): Promise<boolean> {
  const answer = await askAs(userId, 'fcm-token', { method: 'POST', body: { fcmToken: deviceToken } });
  if (!answer || answer.status === 401) return false;
  const token = findAccount(await loadArchive(), userId)?.token;
  const body = { devicetoken: deviceToken };
  void rawFetch(`${StoreBaseUrl}users/storeDeviceToken`, { method: 'POST', token, body });
  return answer.ok;
}

async function registerAll(force: boolean) {
  const isNewToken = await replaceLeftToken();
  const isDueForAll = force || isNewToken;
  if (isDueForAll && getCurrentUser()) await registerFcmForActive();
  await registerOthers(isDueForAll);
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
    if (isDue && account && isReady(account) && (await register(userId, deviceToken))) memo[userId] = stamp;
  }
  await quietStorage.setJson(MEMO_KEY, memo);
}

/**
 * Registers this phone for the pushes of the accounts not in use, once a day. Forced, as for a new token, it registers
 * every account at once. Never rejects.
 */
export async function registerFcmForAllAccounts(force = false) {
  if (isRunning.get()) return;
  isRunning.set(true);
  await quietly('registering the saved accounts for push', () => registerAll(force));
  isRunning.set(false);
}
