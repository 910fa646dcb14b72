/*
 * Posts the trimmed address and turns the answer into a result, with the moment from which another
 * link may be asked for.
 */
import { mainApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { readRecord, readText, unwrapData } from '@/lib/read';

import { MAGIC_LINK_TIMEOUT_MS, type MagicLinkRequestResult } from './MagicLinkResult';

const ALREADY_SENT = 'A link is already on its way — please wait a moment.';

/** Has a sign-in link mailed. The rate limit is a result; every other failure rejects. */
export async function requestMagicLink({
  email,
  ref,
}: {
  email: string;
  ref?: string;
}): Promise<MagicLinkRequestResult> {
  try {
    // An undefined ref is left out of the JSON, so an empty code is not sent.
    const answer = await mainApi.post(
      'auth/magic-link/request',
      { email: email.trim(), context: 'mobile', ref: ref || undefined },
      { timeoutMs: MAGIC_LINK_TIMEOUT_MS },
    );
    return { ok: true, resendAvailableAt: readText(readRecord(unwrapData(answer)).resendAvailableAt) };
  } catch (error) {
    const { status, body } = readFailure(error);
    const refusal = readRecord(unwrapData(body));
    // Either sign of the rate limit is enough: the status 429, or the error code, which is looked
    // for at the top of the body and then in its unwrapped part.
    if (status !== 429 && (body.error ?? refusal.error) !== 'magic_link_rate_limited') throw error;
    return {
      ok: false,
      resendAvailableAt: readText(refusal.resendAvailableAt),
      message: readText(refusal.message) ?? ALREADY_SENT,
    };
  }
}
