import { FennikBaseUrl } from '@/core/http/baseUrls';
import { plainHttp } from '@/core/http/plainHttp';
import { parseInviteCodeFromText } from '@/core/referral/parseRefCode';
import { clearPendingRefCode, getPendingRefCode, storePendingRefCode } from '@/core/referral/pendingRefCode';
import { isRecord, readRecord, readText } from '@/lib/read';

const TOO_MANY_REQUESTS = 429;

/** How to name whoever owns a code, or null when nobody does. Rejects when the server could not tell. */
export async function lookUpInviter(code: string, signal?: AbortSignal): Promise<string | null> {
  const { data: body } = await plainHttp.get<unknown>(`${FennikBaseUrl}public/lookup-by-code`, {
    params: { code },
    signal,
    validateStatus: (status) => status < 500 && status !== TOO_MANY_REQUESTS,
  });
  if (!isRecord(body)) throw new Error('The invite lookup was not answered in JSON');

  const owner = readRecord(body.data);
  if (owner.found !== true) return null;
  const username = readText(owner.username);
  const name = readText(owner.displayName) ?? username ?? code;
  return username && username !== name ? `${name} (@${username})` : name;
}

/** Makes the invite field the pending referral code, and answers the code to send. Text that is no code changes nothing. */
export async function syncInviteCode(inviteText: string): Promise<string | null> {
  if (inviteText.trim()) await storePendingRefCode(parseInviteCodeFromText(inviteText));
  else await clearPendingRefCode();
  return getPendingRefCode();
}
