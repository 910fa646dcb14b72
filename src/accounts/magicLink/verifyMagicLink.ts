/*
 * Sends the token of a sign-in link to the server and sorts what comes back into a session, a
 * refusal or a failed attempt. An answer below 300 is read as a session, which may still need its
 * user fetched, and any other as a refusal, which is final. Only a network failure leads to
 * another attempt. Each attempt creates its own reports object and hands it to the steps, which
 * log through it.
 */
import type { AxiosResponse } from 'axios';
import { delay } from 'es-toolkit/promise';

import { readSignInData } from '@/accounts/session/SignInData';
import { isMagicLinkVerifyRefEnabled } from '@/config/buildSwitches';
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { plainHttp } from '@/core/http/plainHttp';
import { readFailure } from '@/core/http/readFailure';
import { getPendingRefCode } from '@/core/referral/pendingRefCode';
import { readNumber, readRecord, readText, unwrapData } from '@/lib/read';

import { hydrateUserMe } from './hydrateUserMe';
import { MAGIC_LINK_TIMEOUT_MS, type MagicLinkVerifyResult } from './MagicLinkResult';
import { verifyReports, type VerifyReports } from './verifyReports';

const VERIFY_URL = `${FennikBaseUrl}auth/magic-link/verify`;
/**
 * Indexed by attempt minus one: 800 ms after the first, 1600 ms after the second, and no entry
 * after the third, which ends the retries.
 */
const RETRY_WAITS_MS = [800, 1600];

const KIND_BY_STATUS: Record<number, 'expired' | 'rate_limited'> = {
  400: 'expired',
  404: 'expired',
  410: 'expired',
  429: 'rate_limited',
};

/** Rejects only when no answer came. A referral code that the server refuses must not cost the sign-in. */
async function sendToken(token: string, report: VerifyReports) {
  const ref = isMagicLinkVerifyRefEnabled() ? await getPendingRefCode() : null;
  const limit = new AbortController();
  // One timer covers both posts, so a second post gets only what the first left of the 15 seconds.
  const timer = setTimeout(() => limit.abort(), MAGIC_LINK_TIMEOUT_MS);
  // With validateStatus null axios resolves for every status, so a 422 can be inspected below and
  // a refusal reaches readRefusal instead of the retry code.
  const post = (body: object) =>
    plainHttp.post<unknown>(VERIFY_URL, body, {
      headers: { Accept: 'application/json' },
      signal: limit.signal,
      validateStatus: null,
    });

  try {
    const answer = await post(ref ? { token, ref } : { token });
    if (answer.status !== 422 || !ref) return answer;
    report.refRejected();
    // Without await the finally block would clear the timer before this answer came.
    return await post({ token });
  } finally {
    clearTimeout(timer);
  }
}

function readRefusal(answer: AxiosResponse<unknown>, report: VerifyReports): MagicLinkVerifyResult {
  const { status, data, headers } = answer;
  // The code outranks the status, so a disabled account counts as suspended whatever the table
  // says.
  const isSuspended = readFailure({ response: answer }).code === 'USER_DISABLED';
  const kind = isSuspended ? 'suspended' : (KIND_BY_STATUS[status] ?? 'unknown');
  const body = readRecord(data);
  report.refused(kind, status, body);
  return {
    ok: false,
    error: {
      kind,
      message: readText(body.message) ?? readText(body.error),
      ...(kind === 'unknown' && { status }),
      ...(kind === 'rate_limited' && { retryAfterSec: readNumber(headers['retry-after']) || undefined }),
    },
  };
}

async function readSession(body: unknown, report: VerifyReports): Promise<MagicLinkVerifyResult> {
  const sent = readSignInData(unwrapData(body));
  if (!sent.token) {
    report.malformed(body);
    return { ok: false, error: { kind: 'unknown', message: 'Malformed verify response.' } };
  }

  const data = { ...sent, user: sent.user ?? (await hydrateUserMe(sent.token)) };
  // The sign-in still succeeds without a user, so callers must accept data whose user is
  // undefined.
  if (!data.user) report.userMissing();
  report.verified(data, body);
  return { ok: true, data };
}

async function runAttempt(token: string, attempt: number): Promise<MagicLinkVerifyResult> {
  const report = verifyReports(token.length);
  report.attempt(VERIFY_URL, attempt);
  try {
    const answer = await sendToken(token, report);
    // The await keeps a rejection from readSession inside this try.
    return answer.status < 300 ? await readSession(answer.data, report) : readRefusal(answer, report);
  } catch (error) {
    const { kind, message } = readFailure(error);
    // A timeout aborts the request and counts as canceled, not offline, so it is not tried again.
    const retryable = kind === 'offline';
    const waitMs = retryable ? RETRY_WAITS_MS[attempt - 1] : undefined;
    report.unanswered(error, {
      isAbort: kind === 'canceled',
      retryable,
      willRetry: waitMs !== undefined,
      attempt,
      maxAttempts: RETRY_WAITS_MS.length + 1,
    });
    if (waitMs === undefined)
      return { ok: false, error: { kind: 'unknown', message: message || 'Network error.' } };

    await delay(waitMs);
    return runAttempt(token, attempt + 1);
  }
}

/** Exchanges the token of a sign-in link for a session. Never rejects. */
export async function verifyMagicLink(token: string): Promise<MagicLinkVerifyResult> {
  return token ? runAttempt(token, 1) : { ok: false, error: { kind: 'expired', message: 'Empty token.' } };
}
