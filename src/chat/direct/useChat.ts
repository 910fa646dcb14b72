/*
 * Offers the chat changes that screens can make, each bound to the signed-in member. To open a
 * conversation, the peer is checked first, then the conversation is found or created, and then the
 * app navigates to it. Other actions pass the member's id on to the document functions. How a
 * failure ends differs by action: some show a toast, some only log, and the rest reject to the
 * caller.
 */
import { openDirectChat } from '@/chat/bubbles/openDirectChat';
import type { ChatTab } from '@/chat/core/chatKinds';
import type { ChatEntry } from '@/chat/documents/ChatEntry';
import { createArchiveItem, unarchiveItem, updatePinRoom } from '@/chat/documents/chatMarks';
import { checkUserIsActive } from '@/chat/documents/chatProfiles';
import {
  checkConversationExisted,
  checkZibboConversationExisted,
  createNewConversation,
  createNewZibboConversation,
} from '@/chat/documents/conversations';
import { addUserToChatRoom, removeUserFromGroup, updateGroupAdmin } from '@/chat/documents/groupMembers';
import {
  createGroupChat,
  editGroupChat,
  muteRoomNotification,
  type RoomFields,
  unmuteRoomNotification,
} from '@/chat/documents/groupRooms';
import {
  deleteMessage,
  deleteZibboMessage,
  togglePinMessage,
  togglePinZibboMessage,
} from '@/chat/documents/messageChanges';
import { groupNotices } from '@/chat/inbox/sheets/sheetTexts';
import { roomStrings } from '@/chat/room/roomStrings';
import { getNameCollection } from '@/core/format/names';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import type { User } from '@/core/user/User';
import { getPack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { toast } from '@/ui/toast';

import { directStrings } from './directStrings';

const log = (error: unknown) => console.warn('A chat change failed:', error);
/**
 * The text is looked up when the failure happens, not when the module loads, so it follows the
 * language in use then.
 */
const reportDeleteFailure = () => toast.show(getPack(roomStrings).chatDeleteFailed);

/**
 * Both outcomes become a key of the text pack before the toast, so a failed archive change
 * resolves like a successful one. Callers cannot tell them apart by the promise.
 */
const report = (
  work: Promise<unknown>,
  success: 'archived' | 'unarchived',
  failure: 'archiveFailed' | 'unarchiveFailed',
) =>
  work
    .then(
      () => success,
      () => failure,
    )
    .then((outcome) => toast.show(getPack(directStrings)[outcome]));

/**
 * Creation must finish before the room opens, so that both document sides can be relied on from
 * the first message.
 */
async function openDirect({ id }: User, peerId: string) {
  if (!(await checkConversationExisted(id, peerId))) await createNewConversation(id, peerId);
  // That room runs on the main API, whose room ids have nothing to do with document ids.
  await openDirectChat(peerId);
}

/**
 * Unlike the direct room, this screen runs on the conversation document itself, so the one found
 * or created travels along as a route parameter.
 */
async function openZibbo({ id }: User, peerId: string) {
  const chat =
    (await checkZibboConversationExisted(id, peerId)) ?? (await createNewZibboConversation(id, peerId));
  navigate(screens.zibboChatMessages, { chat });
}

/**
 * Wraps either opener with the same check. `onOpened` runs only after the opener has resolved, so
 * a caller that closes a sheet there keeps it open for an inactive peer or a failure.
 */
const withActivePeer =
  (open: typeof openDirect) => async (user: User, peerId: string, onOpened?: () => void) => {
    if (!(await checkUserIsActive(peerId))) return toast.show(groupNotices.inactiveUser);
    await open(user, peerId);
    onOpened?.();
  };

/**
 * The argument order here differs from that of `createGroupChat`, which takes the user last.
 * `bind` needs the user first.
 */
async function createRoom(
  user: User,
  members: string[],
  roomName: string,
  photoUrl: string,
  description: string,
) {
  // Without a room in return there is nowhere to go, so the member stays where they are.
  const chat = await createGroupChat(members, roomName, photoUrl, description, user);
  if (chat) navigate(screens.GroupChatMessage, { chat });
}

/** The changes to chat documents, made as the signed-in member. With nobody signed in they do nothing. */
export function useChat() {
  const user = useCurrentUser();

  // Puts the current user in front of the arguments: `bind(createRoom)` gives a function that
  // takes the members, name, photo and description. The user is the one of the render that made
  // the function, so a function kept across a change of account still acts for the earlier member.
  function bind<Args extends unknown[]>(action: (me: User, ...args: Args) => Promise<void>) {
    return async (...args: Args) => {
      if (user) await action(user, ...args);
    };
  }

  // Deletes show a toast on failure, while message pins and mutes log it. Pinning a chat, editing
  // a group and changing its members have no handler here, so their callers must deal with a
  // rejection.
  return {
    createConversation: bind(withActivePeer(openDirect)),
    createConversationZibbo: bind(withActivePeer(openZibbo)),
    onCreateRoomChat: bind(createRoom),
    onUpdatePinRoom: bind((me, item: ChatEntry, tab: ChatTab) => updatePinRoom(me.id, tab, item)),
    onArchiveChat: bind((me, item: ChatEntry) =>
      report(createArchiveItem(me.id, item), 'archived', 'archiveFailed'),
    ),
    onUnarchiveChat: bind((me, item: ChatEntry) =>
      report(unarchiveItem(me.id, item), 'unarchived', 'unarchiveFailed'),
    ),
    onDeleteMessage: bind((me, id: string, peerId?: string, forEveryone?: boolean) =>
      deleteMessage(id, me.id, peerId, forEveryone).catch(reportDeleteFailure),
    ),
    onDeleteZibboMessage: bind((me, id: string, peerId?: string, forEveryone?: boolean) =>
      deleteZibboMessage(id, me.id, peerId, forEveryone).catch(reportDeleteFailure),
    ),
    onTogglePinMessage: bind((me, id: string, peerId?: string) =>
      togglePinMessage(me.id, id, peerId).catch(log),
    ),
    onTogglePinZibboMessage: bind((me, id: string, peerId?: string) =>
      togglePinZibboMessage(me.id, id, peerId).catch(log),
    ),
    onEditGroup: bind((me, roomId: string, fields: RoomFields) => editGroupChat(fields, roomId, me.id)),
    onAddUserToChatRoom: bind((me, roomId: string, users: { id: string }[]) =>
      addUserToChatRoom(users, roomId, me.id, getNameCollection(me)),
    ),
    onUpdateGroupAdmin: bind((_me, member: { id: string }, actor: User, roomId: string) =>
      updateGroupAdmin(member.id, actor, roomId),
    ),
    onRemoveUserFromGroup: bind((_me, member: { id: string }, actor: User, roomId: string) =>
      removeUserFromGroup(member, actor, roomId),
    ),
    onMuteRoomNotification: bind((me, roomId: string) => muteRoomNotification(me.id, roomId).catch(log)),
    onUnmuteRoomNotification: bind((me, roomId: string) => unmuteRoomNotification(me.id, roomId).catch(log)),
  };
}
