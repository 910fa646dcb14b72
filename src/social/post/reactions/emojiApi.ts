import { mainApi } from '@/core/http/apiClient';
import { requireRecord } from '@/core/http/requireRecord';
import { apiPath } from '@/lib/apiPath';
import { isRecord, readRecord } from '@/lib/read';

import { readPostEmojiState, type PostEmojiState } from './PostEmojiState';

export const MAX_IDS_PER_REQUEST = 50;

/** A post that the server leaves out has no reactions. */
export async function fetchEmojiStates(postIds: readonly string[]): Promise<Record<string, PostEmojiState>> {
  const answer = await mainApi.get('post/emoji', { params: { ids: postIds.join(',') } });
  const states = requireRecord(readRecord(answer).data);
  return Object.fromEntries(postIds.map((id) => [id, readPostEmojiState(states[id])]));
}

/** Answers with what holds now, where the server tells. */
export async function putEmoji(postId: string, emoji: string | null): Promise<PostEmojiState | undefined> {
  const { data } = readRecord(await mainApi.put(apiPath`post/${postId}/emoji`, { emoji }));
  return isRecord(data) ? readPostEmojiState(data) : undefined;
}
