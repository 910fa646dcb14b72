/*
 * Serves the messages of a room: listing, filtering, sending, editing, deleting, and marking with
 * reactions, pins and stars. Handlers reach the room or message through getRoom or getMessage with
 * the member's id, change the stored message in place and, where others should see it, announce
 * the change. Lists pass through messageRecords, which takes the viewer and an optional filter,
 * and most are then paged.
 */
import { newFileKey, storeFile } from '../../kit/files.ts';
import { pageOf } from '../../kit/paging.ts';
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { now } from '../../kit/time.ts';
import { announce, announceUpdate, deliver } from '../../world/chat/deliver.ts';
import { readDraft, requireMayWrite, requireUnblocked } from '../../world/chat/drafts.ts';
import { messageRecord, messageRecords } from '../../world/chat/records.ts';
import { hasLink, isAdmin, kindOf, type Message, toggled } from '../../world/chat/Room.ts';
import { getMessage, getRoom } from '../../world/chat/rooms.ts';
import { peerSeenAt } from './presence.ts';

const OK = { data: { ok: true } };

/**
 * The keys are the values that the shared route accepts for kind, so a new kind has to be added in
 * both places.
 */
const SHARED = {
  media: (message: Message) => ['IMAGE', 'VIDEO'].includes(kindOf(message)),
  links: hasLink,
  docs: (message: Message) => ['PDF', 'DOC'].includes(kindOf(message)),
};

api.put('conversation/file-upload', async ({ body }) => {
  const file = body.file('media');
  // A document's bubble takes its name from the end of the address.
  const { url, mimetype } = await storeFile(file, `${newFileKey()}/${file.name}`);
  // Only images serve as their own thumbnail; other files get none.
  return { data: { url, publicUrl: url, thumbUrl: mimetype.startsWith('image/') ? url : undefined } };
});

api.get('conversation/:id/message', ({ me, params, query }) => {
  const room = getRoom(me.id, params.id);
  return { data: { ...pageOf(messageRecords(room, me.id), query), peerSeenAt: peerSeenAt(room, me.id) } };
});

api.get('conversation/:id/pinned-messages', ({ me, params, query }) => ({
  data: pageOf(
    messageRecords(getRoom(me.id, params.id), me.id, ({ isPinned }) => isPinned),
    query,
  ),
}));

api.get('conversation/:id/starred', ({ me, params }) => ({
  data: messageRecords(getRoom(me.id, params.id), me.id, ({ starredBy }) => starredBy.includes(me.id)),
}));

api.get('conversation/:id/shared', ({ me, params, query }) => {
  const shared = messageRecords(
    getRoom(me.id, params.id),
    me.id,
    SHARED[query.oneOf('kind', ['media', 'links', 'docs'])],
  );
  const { list, pagination } = pageOf(shared, query);
  // True until the last page: page 2 of 3 has more, page 3 of 3 has not.
  return { data: { list, hasMore: pagination.currentPage < pagination.lastPage } };
});

/**
 * File also takes the plain FILE kind, which docs in SHARED leaves out.
 */
const MEDIA = {
  Image: (message: Message) => kindOf(message) === 'IMAGE',
  Video: (message: Message) => kindOf(message) === 'VIDEO',
  File: (message: Message) => ['FILE', 'PDF', 'DOC'].includes(kindOf(message)),
};

/** The older form of the same, with bare addresses. */
api.get('conversation/:id/media', ({ me, params, query }) => {
  const messages = messageRecords(
    getRoom(me.id, params.id),
    me.id,
    (message) => !message.meta?.viewOnce && MEDIA[query.oneOf('type', ['Image', 'Video', 'File'])](message),
  );
  return {
    data: pageOf(
      messages.map(({ id, file }) => ({ id, url: file })),
      query,
    ),
  };
});

/** The client id only names the message: one that comes again is another message. */
api.post('conversation/:id/message', ({ me, params, body }) => {
  const room = getRoom(me.id, params.id);
  const draft = readDraft(me.id, body);
  // Has to come before deliver, so that a refused draft never reaches the room.
  requireMayWrite(room, me.id, draft);
  return { data: messageRecord(room, deliver(room, me.id, draft), me.id) };
});

api.put('conversation/:id/message/:messageId', ({ me, params, body }) => {
  const { room, message } = getMessage(me.id, params);
  // Only the author may edit; being an admin of the group does not help here.
  if (message.senderId !== me.id) refuse(403, 'CHAT_NO_PERMISSION');
  requireUnblocked(room, me.id);
  Object.assign(message, { content: body.text('content'), updatedAt: now() });
  // Names the fields that changed, so a new field in the edit has to be named here as well.
  announceUpdate(room, message, 'content', 'updatedAt');
  return { data: messageRecord(room, message, me.id) };
});

api.delete('conversation/:id/message/:messageId', ({ me, params, body }) => {
  const { room, message } = getMessage(me.id, params);
  const isOwn = message.senderId === me.id;
  // Deleting for oneself is open to anyone who can reach the message and records their id.
  // Deleting for all needs the author or, in a group, an admin. The message itself stays stored in
  // both cases, only marked.
  if (body.oneOf('type', ['all', 'me']) === 'me') {
    message.deleteForUserIds.push(me.id);
    if (isOwn) message.deleteType = 'me';
  } else if (isOwn || (room.type === 'GROUP' && isAdmin(room, me.id))) message.deleteType = 'all';
  else refuse(403, 'CHAT_NO_PERMISSION');
  announce('DELETE_MESSAGE', room, message);
  return OK;
});

api.put('conversation/:id/message/:messageId/reaction', ({ me, params, body }) => {
  const { room, message } = getMessage(me.id, params);
  requireUnblocked(room, me.id);
  const emoji = body.text('emoji');
  // Splits off the member's own reaction, as each member has at most one. If 5 holds 👍, sending 👍
  // again removes it, while sending 🎉 replaces it; the reactions of others are kept.
  const { [me.id]: own, ...others } = message.reactions;
  message.reactions = own === emoji ? others : { ...others, [me.id]: emoji };
  announceUpdate(room, message, 'reactions');
  return { data: { reactions: message.reactions } };
});

api.put('conversation/:id/message/:messageId/pin', ({ me, params }) => {
  const { room, message } = getMessage(me.id, params);
  // One flag on the message, so a pin is the same for the whole room and is announced.
  message.isPinned = !message.isPinned;
  announceUpdate(room, message, 'isPinned');
  return OK;
});

api.put('conversation/:id/message/:messageId/star', ({ me, params }) => {
  const { message } = getMessage(me.id, params);
  // Stars are kept per member and matter to nobody else, so nothing is announced.
  message.starredBy = toggled(message.starredBy, me.id);
  return OK;
});
