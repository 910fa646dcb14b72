import { marketApi } from '@/core/http/apiClient';
import { createCodedApi } from '@/core/http/createCodedApi';
import { requireList } from '@/core/http/requireRecord';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord } from '@/lib/read';

import {
  readCandidate,
  readCustomerOrder,
  readSalesReport,
  readTeamStore,
  readTeamView,
  type TeamRole,
} from './teamRecords';

const api = createCodedApi({
  client: marketApi,
  root: 'store-team/',
  timeoutMs: 20_000,
  words: ['message'],
  unwrap: (body) => body,
});

const readItems =
  <Item>(read: (value: unknown) => Item | undefined, readAll = readList) =>
  (answer: unknown) =>
    readAll(readRecord(answer).items, read);

const toHandle = (text: string) => text.replace(/^@/, '').trim();

/** Who works in a store besides its owner, and what they sell. Put a failure's code through `teamError`. */
export const StoreTeam = {
  /** The stores in which the member works for others. */
  mine: () => api.get('mine', { read: readItems(readTeamStore) }),
  /** The same for whoever concludes something from a store that is not among them. */
  requireMine: () => api.get('mine', { read: readItems(readTeamStore, requireList) }),
  list: (storeId: string) => api.get(apiPath`${storeId}`, { read: readTeamView }),
  add: (storeId: string, username: string, role: TeamRole, userId?: string) =>
    api.post(apiPath`${storeId}`, { username: toHandle(username), role, ...(userId && { userId }) }),
  searchUsers: (storeId: string, query: string, signal?: AbortSignal) =>
    api.get(apiPath`${storeId}/search-users`, {
      params: { q: toHandle(query) },
      signal,
      read: readItems(readCandidate),
    }),
  changeRole: (storeId: string, memberId: string, role: TeamRole) =>
    api.put(apiPath`${storeId}/${memberId}`, { role }),
  remove: (storeId: string, memberId: string) => api.delete(apiPath`${storeId}/${memberId}`),
  sales: (storeId: string, days: number) =>
    api.get(apiPath`${storeId}/sales`, { params: { days }, read: readSalesReport }),
  /** What a customer ordered in the store. */
  customer: (storeId: string, userId: string) =>
    api.get(apiPath`${storeId}/customers/${userId}`, {
      read: (answer) => readList(readRecord(answer).orders, readCustomerOrder),
    }),
};
