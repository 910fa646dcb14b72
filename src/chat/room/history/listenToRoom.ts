/*
 * Keeps one open room in step with the server. Most socket payloads are first narrowed to this
 * room and then change the history's list directly. What an event does not spell out, such as
 * permissions or the pinned messages, is loaded again through extras, and a reconnection reloads
 * all of it. The caller receives the functions that end it and has to call each of them.
 */
import { throttle, union } from 'es-toolkit';

import {
  type ChatMessage,
  isDeletedFor,
  messageOfEvent,
  type MessageUpdate,
  updateOfEvent,
} from '@/chat/core/ChatMessage';
import { readPollResults, votesOf } from '@/chat/core/ChatPoll';
import { chatRoomOfPush } from '@/chat/core/readState';
import { roomChanges } from '@/chat/info/roomChanges';
import { withoutOldText } from '@/chat/room/actions/keptEdits';
import { endEditOfDeleted } from '@/chat/room/composer/endEditOfDeleted';
import type { Room } from '@/chat/room/createRoom';
import { refusalsOf } from '@/chat/room/frame/refusalsOf';
import { onForegroundPush } from '@/core/push/foregroundPushes';
import { deletedRoomId } from '@/core/socket/deletedRoomId';
import * as events from '@/core/socket/socketEvents';
import { SocketUtil } from '@/core/socket/SocketUtil';
import type { Unsubscribe } from '@/lib/createEmitter';
import { readId, readNumber, readRecord, readText, type UnknownRecord, unwrapData } from '@/lib/read';

import { peerOf } from './RoomDetail';

const EPHEMERAL = 'EPHEMERAL:';
/** Where everybody is barred from something, each message would have the whole group ask. */
const BETWEEN_LOOKS_MS = 5000;

/** Applies the socket's events to an open room. */
export function listenToRoom(room: Room): Unsubscribe[] {
  const { roomId, meId, isGroup, history, extras, readMark, draft } = room;
  // A burst asks at once, then at most once per 5000 ms, with a last call after it. That late call
  // is why cancel is among the returned functions.
  const renewPermissions = throttle(() => void extras.reloadPermissions(), BETWEEN_LOOKS_MS);
  const withMessage = (apply: (message: ChatMessage) => void) => (payload: unknown) => {
    const message = messageOfEvent(payload);
    if (message?.conversationId === roomId) apply(message);
  };
  // For events that name a message only by its id. One that is not in the loaded list is ignored,
  // as there is no entry to change.
  const withEntry = (apply: (entry: ChatMessage, data: UnknownRecord) => void) => (payload: unknown) => {
    const data = readRecord(unwrapData(payload));
    const entry = readId(data.conversationId) === roomId && history.find(readId(data.messageId) ?? '');
    if (entry) apply(entry, data);
  };

  function onMessage(message: ChatMessage) {
    // Taken before the upsert, so that the first of these messages is still the one before the new
    // message, and not the new one itself.
    const { detail, messages, isGone } = history.state.get();
    history.upsertMessage(message);
    // Only members get messages, so they have most likely been taken back.
    if (isGone) void history.refreshLatest();
    // From 'EPHEMERAL:60' the slice leaves '60'. A rest that yields no number counts as 0.
    if (message.isBotMessage && message.content.startsWith(EPHEMERAL))
      roomChanges.note(roomId, {
        ephemeralSeconds: readNumber(message.content.slice(EPHEMERAL.length)) ?? 0,
      });
    // It tells that somebody has joined or left, or that a block has been lifted.
    if ((isGroup && message.isBotMessage) || detail?.blockedMe || detail?.blockedByMe)
      void extras.reloadDetail();
    // Nothing else tells that the member may write or send photos again.
    if (Object.values(refusalsOf(extras.state.get().permissions)).some(Boolean)) renewPermissions();
    if (message.senderId === meId) return;
    readMark.scheduleSeen();
    // Whoever answers has most likely read what came before.
    if (!isGroup && messages[0]?.senderId === meId) void history.refreshPeerSeen();
  }

  function onUpdate(update: MessageUpdate) {
    history.applyUpdate(withoutOldText(update));
    void extras.reloadPinned();
  }

  function onDelete({ id, deleteType, deleteForUserIds, senderId }: ChatMessage) {
    // A deletion may concern only some members, and for the others the list stays as it is. The
    // sender is taken from the listed message, and from the event only when that is not loaded.
    if (
      isDeletedFor({ deleteType, deleteForUserIds, senderId: history.find(id)?.senderId ?? senderId }, meId)
    ) {
      // The history also remembers the id, so that a page still under way cannot bring the message
      // back.
      history.removeMessage(id);
      const subject = draft.subject.get();
      // An edit of the deleted message is ended, while any other draft keeps its subject, now
      // marked as deleted.
      if (subject?.message.id === id) {
        if (subject.mode === 'edit') endEditOfDeleted(room, subject.message.content, subject.text);
        else draft.subject.set({ ...subject, message: { ...subject.message, deleteType, deleteForUserIds } });
      }
      // Replies hold their own copy of the quoted message, which the removal above does not touch.
      history.changeList((list) =>
        list.map((entry) =>
          entry.replyTo?.id === id ? { ...entry, replyTo: { ...entry.replyTo, deleted: true } } : entry,
        ),
      );
    }
    void extras.reloadPinned();
  }

  function onPresence(payload: unknown) {
    const { userId, onlineAt } = readRecord(payload);
    const peer = peerOf(history.state.get().detail, meId);
    if (peer && readId(userId) === peer.id) extras.notePeerOnline(readText(onlineAt));
  }

  function onPoll({ id, meta }: ChatMessage, data: UnknownRecord) {
    const results = readPollResults(data);
    // An event without this member's votes keeps those known before, or starts with none.
    const myVotes = votesOf(meId, results) ?? meta?.pollResults?.myVotes ?? [];
    const pollResults = { ...results, myVotes };
    const poll = meta?.poll && { ...meta.poll, closed: pollResults.closed };
    // It goes through applyUpdate and not patchMeta, so that it counts as the server's word on
    // meta for whoever uses listenFor.
    history.applyUpdate({ id, conversationId: roomId, meta: { pollResults, poll } });
  }

  function onViewOnce({ id, meta }: ChatMessage, data: UnknownRecord) {
    const userId = readId(data.userId);
    if (!userId) return;
    // Told twice, 'a' is still listed once. The flag below turns true only when this member opens
    // it, and then stays true whoever opens it next.
    history.patchMeta(id, {
      viewOnceOpenedBy: union(meta?.viewOnceOpenedBy ?? [], [userId]),
      viewOnceOpened: meta?.viewOnceOpened || userId === meId,
    });
  }

  function onRoomDeleted(payload: unknown) {
    if (deletedRoomId(payload) !== roomId) return;
    if (isGroup) history.patch({ isGone: true });
    // A private chat is only emptied, and can be written to again.
    else void history.refreshLatest();
  }

  return [
    renewPermissions.cancel,
    history.followDetail(),
    // Some networks let no socket through. Nothing else shows such a push, as the room is open. Where events come, a page
    // that is read beside them would bring back what they have just deleted.
    onForegroundPush((push) => {
      if (chatRoomOfPush(push) === roomId && !SocketUtil.isConnected()) void history.refreshLatest();
    }),
    SocketUtil.listen(events.CHAT_MESSAGE, withMessage(onMessage)),
    SocketUtil.listen(events.UPDATE_MESSAGE, (payload) => {
      const update = updateOfEvent(payload);
      if (update?.conversationId === roomId) onUpdate(update);
    }),
    SocketUtil.listen(events.DELETE_MESSAGE, withMessage(onDelete)),
    SocketUtil.listen(events.CONVERSATION_DELETED, onRoomDeleted),
    SocketUtil.listen(events.USER_ONLINE, onPresence),
    SocketUtil.listen(events.POLL_UPDATED, withEntry(onPoll)),
    SocketUtil.listen(events.VIEW_ONCE_OPENED, withEntry(onViewOnce)),
    SocketUtil.listen(events.SCHEDULED_MESSAGE_SENT, () => void extras.reloadScheduled()),
    SocketUtil.listen(events.SCHEDULED_MESSAGE_FAILED, () => void extras.reloadScheduled()),
    SocketUtil.listen(events.SOCKET_CONNECT, () => {
      // None of these waits for another, so one that fails holds up no other.
      void history.refreshLatest();
      void extras.reloadDetail();
      void extras.reloadPermissions();
      void extras.reloadPinned();
      void extras.reloadScheduled();
      void extras.reloadLive();
    }),
  ];
}
