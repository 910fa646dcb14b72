import { delay } from 'es-toolkit/promise';

import { FennikBaseUrl } from '@/core/http/baseUrls';
import { bearerHeader } from '@/core/http/bearerHeader';
import { CodedError } from '@/core/http/CodedError';
import { plainHttp } from '@/core/http/plainHttp';
import { refusePage } from '@/core/http/requireRecord';
import { isUsableToken, readToken } from '@/core/session/jwt';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { getLivingToken, trySilentRefresh } from '@/core/session/silentRefresh';
import { readUser, type User } from '@/core/user/User';
import { watchAccount } from '@/lib/accountChange';
import { parseJson, readRecord } from '@/lib/read';
import { crashReporter } from '@/platform/crashReporter';

import type { ProfileUpdate } from './profileForm';

const TIMEOUT_MS = 15_000;
const RETRY_DELAYS_MS = [800, 1600, 3200];

interface Answer {
  status: number;
  data: string;
}

/** A brand-new account is refused for a moment, until the server knows its rights. */
const isNotReadyYet = ({ status, data }: Answer) =>
  status === 401 || status === 403 || (status === 400 && /forbidden/i.test(data));

const maskEmail = (email: string) => email.replace(/^([^@]{0,3})[^@]*/, '$1***');

async function send(body: ProfileUpdate): Promise<Answer> {
  return plainHttp.put<string>(`${FennikBaseUrl}user/me`, body, {
    headers: { Accept: 'application/json', ...bearerHeader(readToken(await getLivingToken())) },
    timeout: TIMEOUT_MS,
    responseType: 'text',
    validateStatus: null,
  });
}

function reportRefusal({ status, data }: Answer, { email, socialNetworks: _, ...names }: ProfileUpdate) {
  crashReporter.captureMessage(`updateProfileFetch HTTP ${status}`, {
    level: 'error',
    extra: {
      status,
      serverBody: data.slice(0, 1000),
      ...names,
      email: maskEmail(email),
      hasSocialNetworks: true,
    },
  });
}

/** Bypasses the shared client, whose answer to a 401 would be to sign the new member out. */
export async function updateProfileFetch(body: ProfileUpdate): Promise<{ user: User | undefined }> {
  if (!isUsableToken(await getAuthTokenAsync())) throw new CodedError('HTTP_401');
  const isSameMember = watchAccount();

  let answer = await send(body);
  for (const waitMs of RETRY_DELAYS_MS) {
    if (!isNotReadyYet(answer)) break;
    await delay(waitMs);
    // A retry takes the token of the moment, and must not rename whoever has signed in since.
    if (!isSameMember()) break;
    answer = await send(body);
  }
  // Refused to the end, it was the session, whatever its token says of its own time.
  if (answer.status === 401 && isSameMember() && (await trySilentRefresh())) answer = await send(body);

  if (answer.status >= 300) {
    reportRefusal(answer, body);
    const { status, data } = answer;
    throw new CodedError(`HTTP_${status}: ${data.slice(0, 200)}`, { status });
  }
  refusePage(answer.data);
  const saved = readRecord(parseJson(answer.data));
  return { user: readUser(readRecord(saved.data).user ?? saved.user) };
}
