import { Fennik } from '@/core/api/Fennik';
import { Notification } from '@/core/api/Notification';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { hadNoAnswer } from '@/core/http/readFailure';
import { getFCMToken } from '@/core/push/getFCMToken';
import { isUsableToken } from '@/core/session/jwt';
import { storedSession } from '@/core/session/storedSession';
import { quietly, quietStorage } from '@/core/storage/quietStorage';
import { watchAccount } from '@/lib/accountChange';
import { apiPath } from '@/lib/apiPath';
import { createPatience } from '@/lib/line';
import { shortId } from '@/lib/phoneIds';
import { push } from '@/platform/push';

import { rawFetch } from './rawFetch';

const WITHDRAWAL_TIMEOUT_MS = 8000;
/** Kept while somebody who has left the phone may still get their messages shown on it. */
const LEFT_KEY = 'cq.accounts.pushLeft.v1';

/** From now on a start withdraws the phone's pushes, should the app be closed before that is done. */
export const notePushesLeft = () => quietStorage.setText(LEFT_KEY, '1');

/** Ends the pushes of everybody who was ever registered for this phone. Tried again at the next start without a line. */
export async function giveUpPushToken() {
  await notePushesLeft();
  await quietly('stopping pushes', async () => {
    await push.unregister();
    await quietStorage.remove(LEFT_KEY);
  });
}

/** The marks of the withdrawals that still wait for their answer. */
const underWay = new Set<string>();

/** Answers whether the phone has taken a new token, which nobody is registered for yet. */
export async function replaceLeftToken(): Promise<boolean> {
  if (underWay.size > 0 || !(await quietStorage.getText(LEFT_KEY))) return false;
  await giveUpPushToken();
  return !(await quietStorage.getText(LEFT_KEY));
}

/** Without a line it tries again. Any other failure is made up for at the next start, which registers again. */
export async function registerFcmForActive(patience = createPatience()) {
  const isSameMember = watchAccount();
  const token = await getFCMToken();
  if (!token) return;
  const answers = await Promise.allSettled([
    Notification.setFcmToken({ devicetoken: token }),
    Fennik.addFcmToken({ fcmToken: token }),
  ]);
  if (!answers.some((answer) => answer.status === 'rejected' && hadNoAnswer(answer.reason))) return;
  patience(async () => {
    // A member on the way out has no stored session any more, and may just have been withdrawn.
    const stays = await quietly('looking who is signed in', storedSession.read);
    if (stays && isSameMember()) await registerFcmForActive(patience);
  });
}

/** Stops the main API's pushes to this phone for the account that `token` belongs to. */
export async function unregisterFcmFor(token: string | null) {
  const deviceToken = isUsableToken(token) && (await getFCMToken());
  if (!deviceToken) return;
  // The app may be closed before the answer, so the mark is there until then. An older one is left as it is.
  const mark = shortId();
  underWay.add(mark);
  if (!(await quietStorage.getText(LEFT_KEY))) await quietStorage.setText(LEFT_KEY, mark);
  const answer = await rawFetch(FennikBaseUrl + apiPath`fcm-token/${deviceToken}`, {
    method: 'DELETE',
    token,
    timeoutMs: WITHDRAWAL_TIMEOUT_MS,
  });
  if (!answer?.ok) await quietStorage.setText(LEFT_KEY, '1');
  else if ((await quietStorage.getText(LEFT_KEY)) === mark) await quietStorage.remove(LEFT_KEY);
  underWay.delete(mark);
}
