import { createAccountStore } from '@/lib/createAccountStore';

import { getReferralLink } from './getReferralLink';

const lookup = createAccountStore<Promise<string | null> | undefined>(() => undefined);

async function fetchReferralCode(): Promise<string | null> {
  // A share link works without a code.
  const link = await getReferralLink().catch(() => null);
  if (!link?.code) lookup.set(undefined);
  return link?.code ?? null;
}

/** The member's referral code, asked for until one is known. Never rejects. */
export function getCachedReferralCode(): Promise<string | null> {
  const request = lookup.get() ?? fetchReferralCode();
  lookup.set(request);
  return request;
}
