/*
 * Connects the group chat named by the route to the live query for its pinned messages, with no
 * peerId, so that the bubbles are drawn as group bubbles.
 */
import { usePinedGroupMessage } from '@/chat/direct/messages/messageQueries';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';

import { PinnedDocuments } from './PinnedDocuments';

export function PinnedGroupMessage() {
  const { chat } = useRouteParams(screens.pinnedGroupMessage);
  return <PinnedDocuments source={usePinedGroupMessage(chat.id)} />;
}
