/*
 * Shows a marketplace conversation with one peer and connects the shared room view to the
 * documents behind it. The route gives the peer's id, and with the signed-in user's id it selects
 * the messages, pins and profile to load. While the screen is watched, messages from the peer are
 * marked as read. A sent message passes through storage, then the draft's callback, then the push,
 * and the send ends once the database has answered.
 */
import { useEffect } from 'react';

import { useZibboPinedDMs } from '@/chat/direct/messages/messageQueries';
import { useZibboDirectMessage } from '@/chat/direct/messages/useZibboDirectMessage';
import { ZIBBO } from '@/chat/documents/chatPaths';
import { useFirebaseUser } from '@/chat/documents/chatProfiles';
import { createPrivateZibboNotificationIfNeeded } from '@/chat/documents/chatPushes';
import { readDirectZibboMessage } from '@/chat/documents/conversations';
import { useFollowed } from '@/chat/documents/followed';
import { editZibboMessageDMs } from '@/chat/documents/messageChanges';
import { roomStrings } from '@/chat/room/roomStrings';
import { getName } from '@/core/format/names';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import type { User } from '@/core/user/User';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { openProfile } from '@/social/post/postNavigation';

import type { Outgoing } from './createDraft';
import { DocumentRoom } from './DocumentRoom';
import { sendShopMessage } from './storedMessages';

export function ZibboChatMessages() {
  const user = useCurrentUser();
  return user && <Conversation user={user} />;
}

function Conversation({ user }: { user: User }) {
  const { online } = useStrings();
  const { offline } = usePack(roomStrings);
  const { chat } = useRouteParams(screens.zibboChatMessages);
  // Not the id of `receiver`, which a peer without a chat profile lacks.
  const peerId = chat.id;
  const { firebaseUser } = useFirebaseUser(peerId);
  const pinned = useZibboPinedDMs(peerId, user.id);
  const { directMessageList, status, reload } = useZibboDirectMessage({ oppositeUid: peerId, uid: user.id });
  // The live profile wins. The copy from the route fills in until it loads, or when there is none.
  const peer = firebaseUser ?? chat.receiver;
  const isWatched = useIsWatched();
  // Only the id matters to the effect below: an edit of the same message does not mark the chat
  // again, while another id in this place does.
  const heardId = directMessageList?.find(({ senderId }) => senderId !== user.id)?.id;
  useEffect(() => {
    // Messages that come while the screen is out of view stay unread until it is watched again.
    if (isWatched && heardId) readDirectZibboMessage(peerId, user.id).catch(console.warn);
  }, [isWatched, heardId, peerId, user.id]);
  useFollowed(
    peerId
      ? [ZIBBO.side(user.id, peerId), ZIBBO.side(peerId, user.id), ZIBBO.archiveCopy(user.id, peerId)]
      : [],
  );

  async function send({ text, type, attachments }: Outgoing, onKept: () => void) {
    // Taken from the route, so it tells how the chat was when it was opened, even if it has left
    // the archive since.
    const isArchived = chat.archiveAt !== undefined;
    // `arrival` is a promise and no part of the document, so it is split off before the message
    // goes to the push.
    const { arrival, ...message } = await sendShopMessage({ peerId, text, type, attachments, isArchived });
    onKept();
    const title = getName(message.sender);
    void createPrivateZibboNotificationIfNeeded(message, {
      peerId,
      title,
      isPeerOnline: firebaseUser?.online,
    });
    // Waited for last, so that a refusal by the database still rejects the send after `onKept` has
    // run.
    await arrival;
  }

  return (
    <DocumentRoom
      key={peerId}
      chat={`zibbo/${peerId}`}
      title={peer?.username ?? peer?.displayName ?? chat.displayName ?? ''}
      subtitle={firebaseUser?.online ? online : offline}
      picture={peer?.photoURL}
      onPressTitle={() => openProfile(peerId)}
      messages={{ data: directMessageList, status, reload }}
      peerId={peerId}
      pinnedCount={pinned.data?.length}
      onOpenPinned={() => navigate(screens.pinnedMessage, { chat, isZibbo: true })}
      outbox={{ send, edit: (text, id) => editZibboMessageDMs(text, user.id, peerId, id) }}
    />
  );
}
