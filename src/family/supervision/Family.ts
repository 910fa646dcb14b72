import { createCodedApi } from '@/core/http/createCodedApi';
import { untilGone } from '@/core/http/isGone';
import { answerOr } from '@/core/sending/answerOr';
import { apiPath } from '@/lib/apiPath';
import { readList, unwrapData } from '@/lib/read';

import {
  type ContactRequest,
  type ParentLink,
  readContact,
  readContactRequest,
  readConversation,
  readFamilyMe,
  readLinkCode,
  readLogEntry,
  readMessage,
  readOverview,
} from './supervisionRecords';

const TIMEOUT_MS = 15_000;

const api = createCodedApi({ root: 'family/', timeoutMs: TIMEOUT_MS, unwrap: unwrapData });

/** Anything but a list is a failure: a parent must never read it as "nobody". */
const listOf =
  <Item>(readItem: (item: unknown) => Item | undefined) =>
  (answer: unknown) =>
    Array.isArray(answer) ? readList(answer, readItem) : undefined;

/** The supervision of minors. The server notes every read about a child in the log that the child sees. */
export const Family = {
  me: () => api.get('me', { read: readFamilyMe }),
  createCode: (childBirthDate: string, lang: 'it' | 'en') =>
    api.post('codes', { childBirthDate, declaration: true, lang }, { read: readLinkCode }),
  /** `known` are the parents that the child had before. */
  join: (code: string, known?: readonly ParentLink[]) =>
    answerOr(api.post('join', { code }), async () => {
      const { supervisedBy } = await Family.me();
      return known && supervisedBy.find(({ linkId }) => known.every((link) => link.linkId !== linkId));
    }),
  end: (linkId: string, reason?: string) => untilGone(api.post(apiPath`links/${linkId}/end`, { reason })),
  dispute: (linkId: string, reason?: string) =>
    answerOr(api.post(apiPath`links/${linkId}/dispute`, { reason }), async () => {
      const { supervisedBy } = await Family.me();
      return supervisedBy.find((link) => link.linkId === linkId && link.status === 'disputed');
    }),
  myAccessLog: () => api.get('me/access-log', { read: listOf(readLogEntry) }),
  overview: (childId: string) => api.get(apiPath`children/${childId}/overview`, { read: readOverview }),
  requests: (childId: string) =>
    api.get(apiPath`children/${childId}/requests`, { read: listOf(readContactRequest) }),
  /** How a request stands by now. A look at the contacts would tell more, and the child would read of it. */
  async statusOf(childId: string, { id, status }: ContactRequest): Promise<ContactRequest['status']> {
    return (await Family.requests(childId)).find((request) => request.id === id)?.status ?? status;
  },
  decide: (childId: string, requestId: string, decided: 'accepted' | 'declined') =>
    answerOr(
      api.post(apiPath`requests/${requestId}/${decided === 'accepted' ? 'accept' : 'decline'}`, {}),
      async () => {
        const requests = await Family.requests(childId);
        return requests.some(({ id, status }) => id === requestId && status === decided) || undefined;
      },
    ),
  contacts: (childId: string) =>
    api.get(apiPath`children/${childId}/contacts`, { read: listOf(readContact) }),
  /** `user` is an id, or a name as the parent typed it. */
  setContact: (childId: string, user: string, status: 'approved' | 'blocked' | 'remove') =>
    answerOr(api.post(apiPath`children/${childId}/contacts`, { user, status }), async () => {
      const known = await Family.contacts(childId);
      const name = user.replace(/^@/, '').toLowerCase();
      const contact = known.find(
        ({ userId, username }) => userId === user || username?.toLowerCase() === name,
      );
      return (contact?.status ?? 'remove') === status || undefined;
    }),
  conversations: (childId: string) =>
    api.get(apiPath`children/${childId}/conversations`, { read: listOf(readConversation) }),
  /** Newest first, and older than the message `before`. */
  messages: (childId: string, conversationId: string, before?: string) =>
    api.get(apiPath`children/${childId}/conversations/${conversationId}/messages`, {
      params: { before },
      read: listOf(readMessage),
    }),
  accessLog: (childId: string) =>
    api.get(apiPath`children/${childId}/access-log`, { read: listOf(readLogEntry) }),
};
