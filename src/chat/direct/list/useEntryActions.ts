/*
 * Turns one entry of the chat list into the actions a view can offer for it, picking for each the
 * call that fits a group room, a marketplace conversation or a direct one. isRoom decides first,
 * then item.isZibbo, and the tab tells whether the archived copy is meant. Failures end in the
 * console, except for block, which reports either outcome in a toast. Muted, pinned and archived
 * are worked out anew at each render, so no action here sets them by hand.
 */
import { openDirectChat } from '@/chat/bubbles/openDirectChat';
import { ChatTab } from '@/chat/core/chatKinds';
import { directStrings } from '@/chat/direct/directStrings';
import { useChat } from '@/chat/direct/useChat';
import { type ChatEntry, isRoom } from '@/chat/documents/ChatEntry';
import { muteConversation, readArchiveMessage } from '@/chat/documents/chatMarks';
import { archiveKeyOf } from '@/chat/documents/chatPaths';
import {
  leaveDMConversation,
  leaveZibboConversation,
  readDirectMessage,
  readDirectZibboMessage,
} from '@/chat/documents/conversations';
import { leaveNFTConversation } from '@/chat/documents/groupMembers';
import { readMessage } from '@/chat/documents/groupRooms';
import { fetchPrivateRoom } from '@/chat/embed/roomsApi';
import { roomChoices } from '@/chat/info/roomChoices';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { watchScreen } from '@/navigation/watchScreen';
import { blockUser } from '@/social/safety/safetyApi';
import { toast } from '@/ui/toast';

export type EntryActions = ReturnType<typeof useEntryActions>;

/** The list is live, so a change that failed simply does not show. */
const quietly = (action: () => Promise<unknown>) => () => void action().catch(console.warn);

/** A document id is no room id of the main API: that would hit an unrelated room. */
async function roomWith(peerId: string) {
  const room = await fetchPrivateRoom(peerId);
  if (!room) throw new Error('The answer holds no room');
  return room;
}

export function useEntryActions(item: ChatEntry, userId: string, tab: ChatTab) {
  const common = useStrings();
  const strings = usePack(directStrings);
  const chat = useChat();
  const isArchived = tab === ChatTab.ARCHIVE;
  const isMuted = isRoom(item) ? item.muted.includes(userId) : item.isMuted;

  // An archived room has just its archive mark set, while an archived conversation gets that mark
  // first and then the one on the conversation itself.
  async function markRead() {
    if (isArchived) await readArchiveMessage(archiveKeyOf(item), userId, isRoom(item));
    if (!isRoom(item)) return (item.isZibbo ? readDirectZibboMessage : readDirectMessage)(item.id, userId);
    if (!isArchived) await readMessage(item.id, userId);
  }

  function open() {
    markRead().catch(console.warn);
    if (isRoom(item)) navigate(screens.GroupChatMessage, { chat: item });
    else if (item.isZibbo) navigate(screens.zibboChatMessages, { chat: item });
    else void openDirectChat(item.id);
  }

  function leave() {
    if (isRoom(item)) return leaveNFTConversation(userId, item.id, isArchived);
    return (item.isZibbo ? leaveZibboConversation : leaveDMConversation)(userId, item.id, isArchived);
  }

  // For a direct conversation the main API is told first, under the id of its room. If that fails,
  // the await throws, and neither the stored mark nor the toast follows. A group room leaves early
  // through the chat hook.
  async function toggleMute() {
    if (isRoom(item)) return (isMuted ? chat.onUnmuteRoomNotification : chat.onMuteRoomNotification)(item.id);
    if (!item.isZibbo) await roomChoices.muted.choose((await roomWith(item.id)).id, !isMuted);
    await muteConversation(userId, item, !isMuted);
    toast.show(common.Done);
  }

  // The check is taken before the request, so that an answer arriving after the member has moved
  // on opens nothing.
  async function openInfo() {
    const isStillHere = watchScreen();
    const room = await roomWith(item.id);
    if (isStillHere()) navigate(screens.chatInfo, { roomId: room.id, isGroup: false, room });
  }

  // In the group tab a room with one member gives mayLeave false and a room with two gives true.
  // In other tabs, and for conversations, it is true.
  return {
    isArchived,
    isMuted,
    isPinned: item.pined.includes(userId),
    mayLeave: !isRoom(item) || tab !== ChatTab.GROUP || item.members.length > 1,
    open,
    leave: quietly(leave),
    toggleMute: quietly(toggleMute),
    openInfo: quietly(openInfo),
    togglePin: quietly(() => chat.onUpdatePinRoom(item, tab)),
    toggleArchive: quietly(() => (isArchived ? chat.onUnarchiveChat : chat.onArchiveChat)(item)),
    block: () =>
      void blockUser(item.id).then(
        () => toast.show(strings.blocked),
        () => toast.show(common.chatSettingFailed),
      ),
  };
}
