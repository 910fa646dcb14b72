import type { LinkSignInResult } from '@/accounts/session/SignInData';

/** `ok` is false when the server sent a link too recently to send another. */
export interface MagicLinkRequestResult {
  ok: boolean;
  resendAvailableAt?: string;
  message?: string;
}

export type MagicLinkRefusal = 'expired' | 'rate_limited' | 'suspended';

export type MagicLinkVerifyResult = LinkSignInResult<MagicLinkRefusal>;

export const MAGIC_LINK_TIMEOUT_MS = 15_000;
