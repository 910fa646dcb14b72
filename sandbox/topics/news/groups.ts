/*
 * Keeps groups whose members are known only by random tokens, along with their messages, blobs and
 * invites. A group is created with a first member token; a member then makes an invite, and
 * redeeming it yields a further token. The other member routes pass through groupOf, which checks
 * the token in the x-cv-member header. Message text is stored and returned as it came, and the
 * control routes look at or alter what is stored.
 */
import { randomUUID } from 'node:crypto';

import { found, refuse } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { createIds, createState } from '../../kit/state.ts';
import { fromNow, now } from '../../kit/time.ts';

const MAX_ROWS = 100;

interface SealedMessage {
  id: string;
  ciphertext: string;
  keyEpoch: number;
  createdAt: string;
}

/** All that the server ever learns of a group. */
interface Group {
  groupPublicId: string;
  encMeta: string;
  keyEpoch: number;
  members: Set<string>;
  messages: SealedMessage[];
  blobs: Map<string, Uint8Array<ArrayBuffer>>;
}

interface Invite {
  /**
   * Holds the group itself, not a copy, so redeeming after a key rotation returns the current
   * keyEpoch.
   */
  group: Group;
  usesLeft: number;
  expiresAt: string;
}

const groups = createState(() => new Map<string, Group>());
const invites = createState(() => new Map<string, Invite>());
/**
 * One counter serves all groups, so a message id is unique across them and the alter control can
 * find a message without knowing its group.
 */
const nextMessageId = createIds(1);

/**
 * Adds a fresh token to the group and returns it. The creator and each redeemer get in this way,
 * and the token is tied to no account.
 */
function admit(group: Group): string {
  const token = randomUUID();
  group.members.add(token);
  return token;
}

/**
 * Gates the member routes: an unknown group is refused as not found, a token outside the group
 * with 403. A missing header becomes an empty string, which never matches because members holds
 * only UUIDs.
 */
function groupOf(id: string, request: Request): Group {
  const group = found(groups().get(id), 'CORVNEWS_GROUP_NOT_FOUND');
  const token = request.headers.get('x-cv-member') ?? '';
  return group.members.has(token) ? group : refuse(403, 'CORVNEWS_GROUP_FORBIDDEN');
}

api.post('corvnews/groups', ({ body }) => {
  const group: Group = {
    groupPublicId: randomUUID(),
    encMeta: body.text('encMeta'),
    keyEpoch: 1,
    members: new Set(),
    messages: [],
    blobs: new Map(),
  };
  groups().set(group.groupPublicId, group);
  return { data: { groupPublicId: group.groupPublicId, keyEpoch: 1, memberToken: admit(group) } };
});

api.post('corvnews/groups/invite', ({ body, request }) => {
  const group = groupOf(body.text('groupPublicId'), request);
  const inviteToken = randomUUID();
  const expiresAt = fromNow({ hours: body.number('ttlHours') });
  invites().set(inviteToken, { group, usesLeft: body.number('maxUses'), expiresAt });
  return { data: { inviteToken } };
});

api.post('corvnews/groups/redeem', ({ body }) => {
  const invite = found(invites().get(body.text('inviteToken')), 'CORVNEWS_INVITE_NOT_FOUND');
  // Both times are compared as strings, which works only while fromNow and now write the same
  // sortable format. The check comes before the decrement: with maxUses 2, two redemptions pass
  // and the third gets 410.
  if (invite.usesLeft < 1 || invite.expiresAt < now()) refuse(410, 'CORVNEWS_INVITE_USED');
  invite.usesLeft -= 1;
  const { groupPublicId, keyEpoch, encMeta } = invite.group;
  return { data: { groupPublicId, keyEpoch, encMeta, memberToken: admit(invite.group) } };
});

api.get('corvnews/groups/:id/messages', ({ params, query, request }) => {
  const { messages } = groupOf(params.id, request);
  const since = query.optional.text('sinceId');
  // Starts just after the given message: if it sits at index 4, start is 5. An id that is not in
  // the group gives -1 + 1 = 0, so the list starts from the beginning.
  const start = since === undefined ? 0 : messages.findIndex(({ id }) => id === since) + 1;
  return { data: messages.slice(start, start + (query.optional.number('limit') ?? MAX_ROWS)) };
});

api.post('corvnews/groups/:id/messages', ({ params, body, request }) => {
  const message = {
    id: `m${nextMessageId()}`,
    ciphertext: body.text('ciphertext'),
    keyEpoch: body.number('keyEpoch'),
    createdAt: now(),
  };
  groupOf(params.id, request).messages.push(message);
  return { data: { id: message.id } };
});

api.post('corvnews/groups/:id/rotate-key', ({ params, request }) => {
  const group = groupOf(params.id, request);
  // Only the counter moves. Stored messages keep the keyEpoch their sender gave them.
  group.keyEpoch += 1;
  return { data: { keyEpoch: group.keyEpoch } };
});

api.post('corvnews/groups/:id/leave', ({ params, request }) => {
  // Removes just this token; the group, its messages and its other tokens stay.
  groupOf(params.id, request).members.delete(request.headers.get('x-cv-member') ?? '');
  return { data: { ok: true } };
});

api.open.post('corvnews/groups/:id/blobs', async ({ params, request }) => {
  // Membership is checked before the request's bytes are read.
  const { blobs } = groupOf(params.id, request);
  const blobId = randomUUID();
  blobs.set(blobId, await request.bytes());
  return { data: { blobId } };
});

api.open.get('corvnews/groups/:id/blobs/:blob', ({ params, request }) => {
  const bytes = found(groupOf(params.id, request).blobs.get(params.blob), 'CORVNEWS_GROUP_BLOB_NOT_FOUND');
  return new Response(bytes, { headers: { 'Content-Type': 'application/octet-stream' } });
});

/** Everything that the server holds, to see that nothing of it can be read. */
control.get('news/groups', () =>
  [...groups().values()].map(({ blobs, members, ...group }) => ({
    ...group,
    members: members.size,
    blobs: [...blobs.values()].map((bytes) => Buffer.from(bytes).toString('base64')),
  })),
);

/** Alters a stored message, as a dishonest server might. */
control.post('news/groups/alter', ({ body }) => {
  const message = found(
    [...groups().values()]
      .flatMap(({ messages }) => messages)
      .find(({ id }) => id === body.text('messageId')),
  );
  // Moves the first four characters to the end, so "abcdefgh" becomes "efghabcd": the length stays
  // the same while the content differs. A text of four characters or fewer is left unchanged.
  message.ciphertext = message.ciphertext.slice(4) + message.ciphertext.slice(0, 4);
  return {};
});
