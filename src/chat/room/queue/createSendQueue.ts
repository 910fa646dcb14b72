import { pick } from 'es-toolkit';

import { requireCustomUsername } from '@/accounts/profile/requireCustomUsername';
import type { ChatMessage } from '@/chat/core/ChatMessage';
import { newClientId } from '@/chat/core/newClientId';
import { blockErrorText } from '@/chat/embed/blockErrorText';
import type { RoomCore } from '@/chat/room/createRoom';
import { withCopies } from '@/chat/room/history/messageList';
import { roomTitle } from '@/chat/room/history/roomTitle';
import { serverNow } from '@/core/http/serverClock';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { getStrings } from '@/i18n/useStrings';
import type { Unsubscribe } from '@/lib/createEmitter';

import type { Body } from './Job';
import { outbox } from './outbox';
import type { ChatUpload } from './uploadAttachment';

export interface Outgoing {
  body: Omit<Body, 'replyToId' | 'content'> & { content?: string };
  /** Merged over the queued copy, and never sent. */
  local?: Partial<ChatMessage>;
  upload?: ChatUpload;
  batch?: string;
}

/** When it answers false, it has asked the member to choose a username. */
export const maySend = () => requireCustomUsername(getCurrentUser());

/** A room's end of the outbox. */
export function createSendQueue({ roomId, meId, isGroup, history, extras, draft, scrolls }: RoomCore) {
  const { subject } = draft;

  /** Shows the message at once and starts sending it. It takes the answered message, if there is one. */
  function enqueue({ body: { content = '', ...fields }, local, upload, batch }: Outgoing): boolean {
    if (!maySend()) return false;
    const clientId = newClientId();
    const createdAt = new Date(serverNow()).toISOString();
    const about = subject.get();
    const answered = about?.mode === 'reply' ? about.message : undefined;
    const copy: ChatMessage = {
      ...fields,
      id: clientId,
      clientId,
      conversationId: roomId,
      senderId: meId,
      sender: { id: meId, username: getCurrentUser()?.username, avatarUrl: getCurrentUser()?.avatarUrl },
      content,
      mentionIds: fields.mentionIds?.slice(),
      replyTo: answered && pick(answered, ['id', 'content', 'mediaType', 'sender', 'file', 'fileThumb']),
      createdAt,
      updatedAt: createdAt,
      localStatus: 'sending',
      localUri: upload?.path,
      localName: upload?.fileName,
      ...local,
    };

    outbox.add(clientId, {
      roomId,
      roomName: roomTitle(history.state.get().detail, meId, isGroup, getStrings()),
      body: { ...fields, content, replyToId: answered?.id ?? null },
      upload,
      batch,
      copy,
    });
    if (answered) subject.set(null);
    scrolls.emit('newest');
    return true;
  }

  /** Shows in the room what is on its way to it, until the returned function is called. */
  function follow(): Unsubscribe {
    const showCopies = () => history.changeList((list) => withCopies(list, outbox.copiesIn(roomId)));
    const stops = [
      outbox.subscribe(showCopies),
      outbox.onDelivery((saved) => {
        // The socket may have brought it before a slow answer, and what has changed since.
        if (saved.conversationId === roomId && !history.find(saved.id)) history.upsertMessage(saved);
      }),
      outbox.onRefusal(({ roomId: refusedIn, error }) => {
        if (refusedIn !== roomId) return;
        void extras.reloadPermissions();
        if (blockErrorText(error, getStrings())) void extras.reloadDetail();
      }),
    ];
    showCopies();
    return () => stops.forEach((stop) => stop());
  }

  return { enqueue, follow, runJob: outbox.retry, discard: outbox.discard };
}
