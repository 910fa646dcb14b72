import { apiPath } from '@/lib/apiPath';
import type { Page } from '@/lib/createPager';
import { readBoolean, readIfRecord, readList } from '@/lib/read';

import { corvinApi } from './corvinApi';
import { type CorvInConnection, type CorvInRequest, readPerson, readRequest } from './CorvInPerson';

/** An answer need not say whether there is more. Then whatever is shorter than this is the end. */
const SHORTEST_PAGE = 10;

const readRequests = (answer: unknown): CorvInRequest[] | undefined =>
  readIfRecord(answer, ({ items }) => readList(items, readRequest));

export const connectionCalls = {
  connections: (page = 1): Promise<Page<CorvInConnection>> =>
    corvinApi.get('connections', {
      params: { page },
      read: (answer) =>
        readIfRecord(answer, ({ items, hasMore }) => {
          const people = readList(items, readPerson);
          return { items: people, hasMore: readBoolean(hasMore) ?? people.length >= SHORTEST_PAGE };
        }),
    }),
  /** Those that wait for the signed-in member's answer. */
  connectionRequests: () => corvinApi.get('connections/requests', { read: readRequests }),
  connect: (userId: string, message?: string) =>
    corvinApi.post(apiPath`connections/${userId}`, message ? { message } : undefined),
  acceptConnection: (userId: string) => corvinApi.post(apiPath`connections/${userId}/accept`),
  declineConnection: (userId: string) => corvinApi.post(apiPath`connections/${userId}/decline`),
  /** @public Part of the service; no screen ends a connection yet. */
  removeConnection: (userId: string) => corvinApi.delete(apiPath`connections/${userId}`),
};
