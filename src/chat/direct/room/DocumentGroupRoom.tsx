/*
 * Fits a stored group chat into DocumentRoom by supplying its messages, its pinned count and the
 * functions that send and edit. Sending stores the message first and notifies the other members
 * afterwards, so a message that could not be kept is not announced.
 */
import { intersection } from 'es-toolkit';

import { looksOf } from '@/chat/direct/list/entryRules';
import { useGroupMessages, usePinedGroupMessage } from '@/chat/direct/messages/messageQueries';
import { archivePath, roomPath } from '@/chat/documents/chatPaths';
import { createGroupNotification } from '@/chat/documents/chatPushes';
import { useFollowed } from '@/chat/documents/followed';
import { editMessageData } from '@/chat/documents/messageChanges';
import type { RoomDoc } from '@/chat/documents/RoomDoc';
import { mentionIdsOf, plainMentions } from '@/core/format/mentions';
import { getName } from '@/core/format/names';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import type { Outgoing } from './createDraft';
import { DocumentRoom } from './DocumentRoom';
import { sendGroupMessage } from './storedMessages';

/** A group that is kept in the document database, and so has no room id of the main API. */
export function DocumentGroupRoom({ chat }: { chat: RoomDoc }) {
  const user = useCurrentUser();
  const messages = useGroupMessages(chat.id);
  const pinned = usePinedGroupMessage(chat.id);
  const { title, picture } = looksOf(chat);
  useFollowed(user ? [roomPath(chat.id), archivePath(user.id, chat.id)] : []);

  // onKept is called as soon as the message is stored, while the returned promise settles only
  // with its arrival, so a caller can tell the two moments apart. The notification is not awaited
  // and cannot hold up either. If storing fails, neither onKept nor the notification is reached.
  // Mentions count only for members: with a and x mentioned in a room of a and b, only a is passed
  // on.
  async function send({ text, type, attachments }: Outgoing, onKept: () => void) {
    if (!user) return;
    const kept = await sendGroupMessage({ roomId: chat.id, text, type, attachments });
    onKept();
    void createGroupNotification({
      content: plainMentions(text),
      memberIds: chat.members,
      senderId: user.id,
      senderName: getName(user),
      title,
      excludedIds: chat.muted,
      mentionedIds: intersection(mentionIdsOf(text), chat.members),
      roomId: chat.id,
    });
    await kept?.arrival;
  }

  return (
    <DocumentRoom
      chat={`room/${chat.id}`}
      title={title}
      subtitle={chat.description}
      picture={picture}
      messages={messages}
      pinnedCount={pinned.data?.length}
      onOpenPinned={() => navigate(screens.pinnedGroupMessage, { chat })}
      outbox={{ send, edit: editMessageData }}
    />
  );
}
