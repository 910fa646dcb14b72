import { mainApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';
import { readId, readNumber, readRecord } from '@/lib/read';

const TIMEOUT_MS = 20_000;

/** The server toggles: the same call reposts and takes a repost back. */
export async function toggleRepostApi(postId: string, comment = '') {
  const content = comment.trim();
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
