import { marketApi } from '@/core/http/apiClient';
import { createCodedApi } from '@/core/http/createCodedApi';
import { untilGone } from '@/core/http/isGone';
import { requireList } from '@/core/http/requireRecord';
import { answerOr, answerOrGone } from '@/core/sending/answerOr';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord } from '@/lib/read';

import {
  readCandidate,
  readCustomerOrder,
  readMember,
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

/** The team after a lost answer, for whoever concludes something from a member that is not there. */
const membersOf = (storeId: string) =>
  api.get(apiPath`${storeId}`, {
    read: (answer) => requireList(readRecord(answer).members, readMember),
  });

/** Who works in a store besides its owner, and what they sell. Put a failure's code through `teamError`. */
export const StoreTeam = {
  /** The stores in which the member works for others. */
  mine: () => api.get('mine', { read: readItems(readTeamStore) }),
  /** The same for whoever concludes something from a store that is not among them. */
  requireMine: () => api.get('mine', { read: readItems(readTeamStore, requireList) }),
  list: (storeId: string) => api.get(apiPath`${storeId}`, { read: readTeamView }),
  add: (storeId: string, username: string, role: TeamRole, userId?: string) =>
    answerOr(
      api.post(apiPath`${storeId}`, { username: toHandle(username), role, ...(userId && { userId }) }),
      async () =>
        (await membersOf(storeId)).find(
          (member) =>
            member.role === role &&
            (userId ? member.userId === userId : member.username === toHandle(username)),
        ),
    ),
  searchUsers: (storeId: string, query: string, signal?: AbortSignal) =>
    api.get(apiPath`${storeId}/search-users`, {
      params: { q: toHandle(query) },
      signal,
      read: readItems(readCandidate),
    }),
  changeRole: (storeId: string, memberId: string, role: TeamRole) =>
    answerOr(api.put(apiPath`${storeId}/${memberId}`, { role }), async () =>
      (await membersOf(storeId)).find((member) => member.id === memberId && member.role === role),
    ),
  remove: (storeId: string, memberId: string) =>
    answerOrGone(untilGone(api.delete(apiPath`${storeId}/${memberId}`)), memberId, async () =>
      (await membersOf(storeId)).map(({ id = '' }) => ({ id })),
    ),
  sales: (storeId: string, days: number) =>
    api.get(apiPath`${storeId}/sales`, { params: { days }, read: readSalesReport }),
  /** What a customer ordered in the store. */
  customer: (storeId: string, userId: string) =>
    api.get(apiPath`${storeId}/customers/${userId}`, {
      read: (answer) => readList(readRecord(answer).orders, readCustomerOrder),
    }),
};
