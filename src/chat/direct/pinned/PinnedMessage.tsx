/*
 * Shows the pinned messages of either a stored conversation or a room of the main API, depending
 * on which params the route carries. A conversation is read live from the document database,
 * whereas a room is loaded page by page and kept current through usePinnedMessages.
 */
import { NewChatBubble } from '@/chat/direct/bubbles/NewChatBubble';
import { InvertedList } from '@/chat/direct/messages/InvertedList';
import { usePinedZibboDMs } from '@/chat/direct/messages/messageQueries';
import type { PinnedInRoom } from '@/chat/direct/routes';
import { showInRoom } from '@/chat/room/actions/wantedMessage';
import { roomStrings } from '@/chat/room/roomStrings';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { Loaded } from '@/ui/states/Loaded';

import { PinnedDocuments } from './PinnedDocuments';
import { NothingPinned, PinnedFrame } from './PinnedFrame';
import { usePinnedMessages } from './usePinnedMessages';

/**
 * The presence of chat in the params tells the two forms apart. Each form has a component of its
 * own, because they call different hooks and hooks must not be called conditionally.
 */
export function PinnedMessage() {
  const params = useRouteParams(screens.pinnedMessage);
  return 'chat' in params ? <OfConversation peerId={params.chat.id} /> : <OfRoom {...params} />;
}

function OfConversation({ peerId }: { peerId: string }) {
  const userId = useCurrentUser()?.id ?? '';
  return <PinnedDocuments source={usePinedZibboDMs(peerId, userId)} peerId={peerId} />;
}

function OfRoom({ idRoom, isGroup, pinedMessages, callback }: PinnedInRoom) {
  const strings = usePack(roomStrings);
  const { items, status, total, reload, loadMore, remove } = usePinnedMessages(idRoom, pinedMessages);

  useOnUnmount(callback);

  // The title can appear before the list: a first page passed along by the room already holds the
  // total. The items are handed on only when the status is ready, so an unfinished load is not
  // taken for a room with nothing pinned. Unpinning a bubble calls remove, which takes it off the
  // list and lowers the count in the title.
  return (
    <PinnedFrame title={total === undefined ? undefined : fill(strings.pinnedCount, { n: total })}>
      <Loaded source={{ status, reload, data: status === 'ready' ? items : undefined }}>
        {(messages) => (
          <InvertedList
            items={messages}
            empty={<NothingPinned />}
            onEndReached={() => void loadMore()}
            renderItem={(item) => (
              <NewChatBubble
                item={item}
                onOpen={() => showInRoom(idRoom, item, isGroup)}
                callbackPined={({ id }) => remove(id)}
              />
            )}
          />
        )}
      </Loaded>
    </PinnedFrame>
  );
}
