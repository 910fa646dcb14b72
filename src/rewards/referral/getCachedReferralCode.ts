import { mainApi } from '@/core/http/apiClient';
import { createAccountStore } from '@/lib/createAccountStore';
import { readRecord, readText, unwrapData } from '@/lib/read';

const lookup = createAccountStore<Promise<string | null> | undefined>(() => undefined);

async function fetchReferralCode(): Promise<string | null> {
  // A share link works without a code.
  const answer = await mainApi.get('user/me/referral-link').catch(() => null);
  const code = readText(readRecord(unwrapData(answer)).code) ?? null;
  if (!code) lookup.set(undefined);
  return code;
}

/** The member's referral code, asked for until one is known. Never rejects. @provisional */
export function getCachedReferralCode(): Promise<string | null> {
  const request = lookup.get() ?? fetchReferralCode();
  lookup.set(request);
  return request;
}
