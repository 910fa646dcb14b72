/*
 * Searches members by text and turns the answer into candidates for a mention. Only the first
 * page, of up to 30, is asked for.
 */
import { cleanProfileUrl } from '@/core/format/urls';
import { mainApi } from '@/core/http/apiClient';
import { readId, readList, readRecord, readText } from '@/lib/read';

export interface MentionCandidate {
  id: string;
  username: string;
  fullName?: string;
  avatar: string;
}

/**
 * A candidate needs both an id and a username; the name may be missing.
 */
function readCandidate(value: unknown): MentionCandidate | undefined {
  const sent = readRecord(value);
  const id = readId(sent.id);
  const username = readId(sent.username);
  if (!id || !username) return undefined;
  return {
    id,
    username,
    fullName: readText(sent.fullName),
    avatar: cleanProfileUrl(readText(sent.avatarUrl)),
  };
}

export async function searchMentions(searchKey: string, signal?: AbortSignal): Promise<MentionCandidate[]> {
  const answer = await mainApi.get('user', {
    params: { searchKey, page: 1, limit: 30 },
    timeoutMs: 12_000,
    signal,
  });
  const { data } = readRecord(answer);
  const { users, list } = readRecord(data);
  // The list may be `data` itself, `data.users` or `data.list`; the first that is an array is
  // read.
  return readList([data, users, list].find(Array.isArray), readCandidate);
}
