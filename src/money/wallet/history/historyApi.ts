/*
 * Reads the two wallet histories from the main API, page by page. Both requests end in `readPage`,
 * which unwraps the answer and passes each row through the entry reader of its kind.
 */
import { mainApi } from '@/core/http/apiClient';
import { readList, readNumber, readRecord, unwrapData } from '@/lib/read';

import { readOnchainEntry, readVTokenEntry } from './HistoryEntry';

const ONCHAIN_TIMEOUT_MS = 8000;

interface HistoryPagination {
  page: number;
  pageSize: number;
  total?: number;
  hasMore: boolean;
}

function readPage<Entry>(
  answer: unknown,
  asked: { page: number; pageSize: number },
  readEntry: (value: unknown) => Entry | undefined,
): { list: Entry[]; pagination: HistoryPagination } {
  const { list, pagination } = readRecord(unwrapData(answer));
  const { total, hasMore } = readRecord(pagination);
  // Page and size are those that were asked for, not what the answer says. Anything but a literal
  // `true` in `hasMore` ends the paging, so an answer without pagination counts as the last page.
  return {
    list: readList(list, readEntry),
    pagination: { ...asked, total: readNumber(total), hasMore: hasMore === true },
  };
}

export async function getOnchainHistory(page = 1, pageSize = 20) {
  const params = { page, pageSize };
  const answer = await mainApi.get('user/me/onchain-history', { params, timeoutMs: ONCHAIN_TIMEOUT_MS });
  return readPage(answer, params, readOnchainEntry);
}

export async function getVTokenHistory(token: string, page = 1, pageSize = 20) {
  const answer = await mainApi.get('user/me/vtoken-history', { params: { token, page, pageSize } });
  return readPage(answer, { page, pageSize }, readVTokenEntry);
}
