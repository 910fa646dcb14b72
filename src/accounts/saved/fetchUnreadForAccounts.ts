/*
 * Finds out which saved accounts have something unread and maps their user ids to true or false.
 * The accounts are asked in parallel, each with its own token and two requests.
 */
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { readNumber, readRecord } from '@/lib/read';

import type { AccountRow } from './listAccounts';
import { rawFetch } from './rawFetch';
import { isReady } from './SavedAccount';

const TIMEOUT_MS = 8000;

export type NewsByAccount = Record<string, boolean>;

async function hasNews({ token, hasUnread }: AccountRow) {
  async function ask(path: string) {
    const answer = await rawFetch(FennikBaseUrl + path, { token, timeoutMs: TIMEOUT_MS });
    return answer?.ok ? readRecord(answer.body).data : undefined;
  }

  const [chats, inbox] = await Promise.all([
    ask('conversation/unseen'),
    ask('notification?type=fennik&page=1&limit=1'),
  ]);
  // The chats answer is itself the count, the inbox keeps it in `unRead`. A request that failed or
  // timed out counts as 0: counts of 0 and 3 give true, two failures leave it to `hasUnread`.
  return hasUnread || [chats, readRecord(inbox).unRead].some((count) => (readNumber(count) ?? 0) > 0);
}

/** Which of the ready accounts not in use have unread chats or notifications. */
export async function fetchUnreadForAccounts(rows: readonly AccountRow[]): Promise<NewsByAccount> {
  const others = rows.filter((row) => !row.active && isReady(row));
  return Object.fromEntries(
    await Promise.all(others.map(async (row) => [row.userId, await hasNews(row)] as const)),
  );
}
