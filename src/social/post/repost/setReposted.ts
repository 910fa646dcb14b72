import { mainApi } from '@/core/http/apiClient';
import { isRefusal } from '@/core/http/readFailure';
import { createChoice } from '@/core/sending/createChoice';
import { apiPath } from '@/lib/apiPath';
import { createAccountStore } from '@/lib/createAccountStore';
import { readBoolean, readNumber, readRecord } from '@/lib/read';
import { fetchPost } from '@/social/post/fetchPost';
import { postChanges } from '@/social/post/postChanges';

const TIMEOUT_MS = 20_000;

async function toggle(postId: string, content: string) {
  const answer = await mainApi.post(apiPath`post/${postId}/repost`, content ? { content } : {}, {
    timeoutMs: TIMEOUT_MS,
  });
  const { reposted, numberOfReposts } = readRecord(readRecord(answer).data);
  return { reposted: readBoolean(reposted), numberOfReposts: readNumber(numberOfReposts) };
}

const reposts = createChoice<boolean>({
  send: (postId) => toggle(postId, ''),
  read: async (postId) => (await fetchPost(postId))?.alreadyReposted,
  heldAfter: (answer) => readBoolean(readRecord(answer).reposted),
  neverTwice: true,
});

/** The words of the last repost that got no answer, by post. */
const unheard = createAccountStore(() => new Map<string, string>());

const plain = createAccountStore(() => new Set<string>());

/** It was reposted on this phone, without words. */
export const isKnownPlain = (postId: string) => plain.get().has(postId);

/** Reposts or takes it back, and shows so on every screen. The server only toggles. */
export async function setReposted(postId: string, wanted: boolean, comment = '') {
  const words = comment.trim();
  const tries = unheard.get();
  let told: Awaited<ReturnType<typeof toggle>> | undefined;
  // It may be there, and would pass for this one.
  if ((tries.get(postId) ?? words) !== words) await reposts.choose(postId, false);
  try {
    await reposts.choose(postId, wanted, {
      // The call would delete what another phone has posted meanwhile, which only a quote is to replace.
      shown: words ? !wanted : undefined,
      send: async () => (told = await toggle(postId, words)),
    });
  } catch (error) {
    if (!isRefusal(error)) tries.set(postId, words);
    throw error;
  }
  tries.delete(postId);
  if (told?.reposted && !words) plain.get().add(postId);
  else plain.get().delete(postId);
  postChanges.note(postId, {
    alreadyReposted: wanted,
    ...(told?.numberOfReposts !== undefined && { numberOfReposts: told.numberOfReposts }),
  });
}
