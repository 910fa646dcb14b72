import { answerOrFind } from '@/core/http/answerOrFind';
import { mainApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';
import { readId, readNumber, readRecord } from '@/lib/read';
import { fetchPost } from '@/social/post/fetchPost';

const TIMEOUT_MS = 20_000;

async function toggle(postId: string, content: string) {
  const answer = await mainApi.post(apiPath`post/${postId}/repost`, content ? { content } : {}, {
    timeoutMs: TIMEOUT_MS,
  });
  const data = readRecord(readRecord(answer).data);
  return {
    reposted: Boolean(data.reposted),
    postId: readId(data.postId) ?? postId,
    numberOfReposts: readNumber(data.numberOfReposts) ?? 0,
  };
}

/**
 * The server toggles: the same call reposts and takes a repost back. So when no answer came, the post itself tells
 * whether it is `wanted` by now.
 */
export const toggleRepostApi = (postId: string, wanted: boolean, comment = '') =>
  answerOrFind(toggle(postId, comment.trim()), async () => {
    const post = await fetchPost(postId);
    return post?.alreadyReposted === wanted
      ? { reposted: wanted, postId, numberOfReposts: post.numberOfReposts }
      : undefined;
  });
