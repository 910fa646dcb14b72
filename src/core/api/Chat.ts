/*
 * Wraps the conversation requests of the main API, for rooms, messages, folders and online status.
 * Rooms and messages are written as separate groups and merged into `Chat`, which callers use.
 * Message calls need the room's id as well as the message's, since the path holds both.
 */
import type { ConversationTypeEnum } from '@/chat/core/chatKinds';
import { mainApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';

import { EndPoints } from './EndPoints';

interface NewRoom {
  name: string;
  description: string;
  avatar: string;
  avatarThumb: string;
}

const rooms = {
  // `type` must be passed even when it is undefined, because the page and limit follow it.
  GetChatRoomList: (
    isArchived: boolean,
    type: ConversationTypeEnum | undefined,
    page: number,
    limit: number,
  ) => mainApi.get(EndPoints.roomChat, { params: { isArchived, type, page, limit } }),
  // Takes no page or limit, unlike `GetChatRoomList`, so the two lists are loaded separately.
  GetPinRoomList: (isArchived: boolean, type?: ConversationTypeEnum) =>
    mainApi.get('conversation/pinned', { params: { isArchived, type } }),
  GetUnseenCount: (type?: ConversationTypeEnum) =>
    mainApi.get('conversation/unseen-count', { params: { type } }),
  GetDetailRoom: (roomId: string) => mainApi.get(apiPath`conversation/${roomId}`),
  /** Finds the private room with a member, or makes it. */
  CreateChatSingle: (userId: string) => mainApi.post('conversation/private', { userId }),
  CreateGroupChat: (group: NewRoom & { userIds: readonly string[] }) =>
    mainApi.post('conversation/group', group),
  CreateZibboChat: (room: NewRoom & { storeId: string; storeOwnerId: string; userId: string }) =>
    mainApi.post('conversation/zibbo', room),
  /** `userIds` is the whole new membership. */
  UpdateGroupChat: (roomId: string, changes: Partial<NewRoom & { userIds: readonly string[] }>) =>
    mainApi.put(apiPath`conversation/${roomId}`, changes),
  ToggleGroupAdmin: (roomId: string, body: { userId: string }) =>
    mainApi.put(apiPath`conversation/${roomId}/admin`, body),
  // The request does not say which state is wanted, only that it should change. Sending it twice
  // may therefore undo the first, so be careful with retries; the same holds for archive, mute and
  // the pin of a message.
  TogglePin: (roomId: string) => mainApi.put(apiPath`conversation/${roomId}/pin`),
  ToggleArchieved: (roomId: string) => mainApi.put(apiPath`conversation/${roomId}/archive`),
  ToggleMute: (roomId: string) => mainApi.put(apiPath`conversation/${roomId}/toggle-mute`, {}),
  /** Leaves the group. */
  ExistGroupChat: (roomId: string) => mainApi.post(apiPath`conversation/${roomId}/leave`, {}),
  DeleteChatRoom: (roomId: string) => mainApi.delete(apiPath`conversation/${roomId}`),
};

const messages = {
  GetMessageRoom: (roomId: string, page: number, limit: number) =>
    mainApi.get(apiPath`conversation/${roomId}/message`, { params: { page, limit } }),
  GetPinnedMessageRoom: (roomId: string, page: number, limit: number) =>
    mainApi.get(apiPath`conversation/${roomId}/pinned-messages`, { params: { page, limit } }),
  // Asks for one kind of media at a time, so each kind keeps its own page count.
  GetMediaRoom: (roomId: string, type: 'Image' | 'Video' | 'File', page: number, limit: number) =>
    mainApi.get(apiPath`conversation/${roomId}/media`, { params: { type, page, limit } }),
  UpdateMessage: (roomId: string, messageId: string, body: { content: string }) =>
    mainApi.put(apiPath`conversation/${roomId}/message/${messageId}`, body),
  UpdatePinMessage: (roomId: string, messageId: string) =>
    mainApi.put(apiPath`conversation/${roomId}/message/${messageId}/pin`),
  // There is no default for `type`: the caller must choose between "all" and "me".
  DeleteMessage: (roomId: string, messageId: string, body: { type: 'all' | 'me' }) =>
    mainApi.delete(apiPath`conversation/${roomId}/message/${messageId}`, { body }),
};

/**
 * A method name must be unique across the groups, since a later entry silently replaces an earlier
 * one.
 */
export const Chat = {
  ...rooms,
  ...messages,
  GetChatFolders: () => mainApi.get('conversation/folders'),
  // Folders are sent as one list; there is no call here to change a single one.
  SetChatFolders: (body: { folders: readonly object[] }) => mainApi.put('conversation/folders', body),
  // The parameter is named `userIds`, yet one id is sent.
  GetUserOnline: (userId: string) => mainApi.get(EndPoints.userOnline, { params: { userIds: userId } }),
};
