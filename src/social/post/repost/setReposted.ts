import { noop } from 'es-toolkit';

import { Fennik } from '@/core/api/Fennik';
import { mainApi } from '@/core/http/apiClient';
import { asStored } from '@/core/sending/asStored';
import { createChoice } from '@/core/sending/createChoice';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { apiPath } from '@/lib/apiPath';
import { readBoolean, readList, readNumber, readRecord, unwrapData } from '@/lib/read';
import { fetchPost } from '@/social/post/fetchPost';
import { postChanges } from '@/social/post/postChanges';
import { readPost } from '@/social/post/readPost';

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

/** What the member has put over their repost, if that is among their newest posts. */
async function fetchQuote(postId: string) {
  const answer = await Fennik.getPostMedia({ userId: getCurrentUser()?.id ?? '', page: 1 });
  const newest = readList(readRecord(unwrapData(answer)).posts, readPost);
  return newest.find(({ parentId }) => parentId === postId)?.content;
}

/** Reposts or takes it back, and shows so on every screen. The server only toggles. */
export async function setReposted(postId: string, wanted: boolean, comment = '') {
  let told: Awaited<ReturnType<typeof toggle>> | undefined;
  await reposts.choose(postId, wanted, {
    // The call would delete what another phone has posted meanwhile, which only a quote is to replace.
    shown: comment.trim() ? !wanted : undefined,
    send: async () => (told = await toggle(postId, comment.trim())),
  });
  // Without an answer, an earlier try may be what was found there.
  const quote = comment.trim() && !told ? await fetchQuote(postId).catch(noop) : undefined;
  if (quote !== undefined && asStored(quote) !== asStored(comment)) {
    await reposts.choose(postId, false);
    return setReposted(postId, wanted, comment);
  }
  postChanges.note(postId, {
    alreadyReposted: wanted,
    ...(told?.numberOfReposts !== undefined && { numberOfReposts: told.numberOfReposts }),
  });
}
