import { mainApi } from '@/core/http/apiClient';
import { readList, readRecord, unwrapData } from '@/lib/read';

import { type PersonRef, readFoundPerson } from './PersonRef';

const LIMIT = 20;

/** The members whom a text finds. A text of blanks finds nobody, unasked. */
export async function searchPeople(text: string, signal?: AbortSignal): Promise<PersonRef[]> {
  const searchKey = text.trim();
  if (!searchKey) return [];
  const answer = unwrapData(
    await mainApi.get('user', { params: { searchKey, page: 1, limit: LIMIT }, signal }),
  );
  const { users, list } = readRecord(answer);
  return readList(Array.isArray(answer) ? answer : (users ?? list), readFoundPerson);
}
