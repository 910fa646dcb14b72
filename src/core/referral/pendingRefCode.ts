import { quietly, quietStorage } from '@/core/storage/quietStorage';
import { createEmitter } from '@/lib/createEmitter';
import { readNumber } from '@/lib/read';
import { deviceInfo } from '@/platform/deviceInfo';
import { storage } from '@/platform/storage';

import { MAX_REF_CODE_LENGTH, parseInstallReferrer, parseRefCodeFromUrl } from './parseRefCode';

const CODE_KEY = 'CVQ_PENDING_REF_CODE';
const STORED_AT_KEY = 'CVQ_PENDING_REF_CODE_AT';
const REFERRER_DONE_KEY = 'CVQ_INSTALL_REFERRER_DONE';
const LIFETIME_MS = 30 * 24 * 60 * 60 * 1000;

const arrivals = createEmitter<string>();

/** Hears each code that becomes the pending one. */
export const subscribePendingRefCode = arrivals.subscribe;

const isNumeric = (code: string) => /^\d+$/.test(code);

/** The code of whoever invited this member, for 30 days after it arrived. */
export function getPendingRefCode(): Promise<string | null> {
  return quietly('getting the referral code', async () => {
    const [code, storedAt] = await storage.multiGet([CODE_KEY, STORED_AT_KEY]);
    if (!code) return null;
    if (Date.now() - (readNumber(storedAt) ?? 0) <= LIFETIME_MS) return code;

    await clearPendingRefCode();
    return null;
  });
}

export async function clearPendingRefCode() {
  await quietly('clearing the referral code', () => storage.multiRemove([CODE_KEY, STORED_AT_KEY]));
}

/** Tells whether the code became the pending one. A member id never replaces a username or a custom code. */
export async function storePendingRefCode(given: string | null | undefined): Promise<boolean> {
  const code = given?.trim().slice(0, MAX_REF_CODE_LENGTH);
  if (!code) return false;

  const pending = await getPendingRefCode();
  if (isNumeric(code) && pending && !isNumeric(pending)) return false;

  const written = await quietly('saving the referral code', () =>
    Promise.all([storage.setItem(CODE_KEY, code), storage.setItem(STORED_AT_KEY, String(Date.now()))]),
  );
  if (written === null) return false;
  arrivals.emit(code);
  return true;
}

export function captureRefCodeFromUrl(url: string | null | undefined): Promise<boolean> {
  return storePendingRefCode(parseRefCodeFromUrl(url));
}

export async function captureInstallReferrerOnce() {
  if (await quietStorage.getText(REFERRER_DONE_KEY)) return;

  // The store may not have an answer yet; the next start asks again.
  const referrer = await quietly('getting the install referrer', deviceInfo.installReferrer);
  if (!referrer || referrer === 'unknown') return;

  await quietStorage.setText(REFERRER_DONE_KEY, '1');
  if (!(await getPendingRefCode())) await storePendingRefCode(parseInstallReferrer(referrer));
}
