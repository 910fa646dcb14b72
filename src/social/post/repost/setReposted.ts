import { mainApi } from '@/core/http/apiClient';
import { createChoice } from '@/core/sending/createChoice';
import { apiPath } from '@/lib/apiPath';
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

/** Reposts or takes it back, and shows so on every screen. The server only toggles. */
export async function setReposted(postId: string, wanted: boolean, comment = '') {
  let told: Awaited<ReturnType<typeof toggle>> | undefined;
  await reposts.choose(postId, wanted, {
    // The call would delete what another phone has posted meanwhile, which only a quote is to replace.
    shown: comment.trim() ? !wanted : undefined,
    send: async () => (told = await toggle(postId, comment.trim())),
  });
  postChanges.note(postId, {
    alreadyReposted: wanted,
    ...(told?.numberOfReposts !== undefined && { numberOfReposts: told.numberOfReposts }),
  });
}
