import { readChatMessage } from '@/chat/core/ChatMessage';
import { readChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { Chat } from '@/core/api/Chat';
import { mainApi } from '@/core/http/apiClient';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { apiPath } from '@/lib/apiPath';
import { readList, readRecord, unwrapData } from '@/lib/read';

export type SharedKind = 'media' | 'links' | 'docs';

const SHARED_PAGE_SIZE = 30;

export async function toggleStar(roomId: string, messageId: string): Promise<void> {
  await mainApi.put(apiPath`conversation/${roomId}/message/${messageId}/star`, {});
}

/** With `requireList`, an answer without the messages fails. */
export const fetchStarred = async (roomId: string, read = readList) =>
  read(unwrapData(await mainApi.get(apiPath`conversation/${roomId}/starred`)), readChatMessage);

export async function fetchShared(roomId: string, kind: SharedKind, page = 1) {
  const params = { kind, page, limit: SHARED_PAGE_SIZE };
  const { list, hasMore } = readRecord(
    unwrapData(await mainApi.get(apiPath`conversation/${roomId}/shared`, { params })),
  );
  return { list: readList(list, readChatMessage), hasMore: hasMore === true };
}

/** `null` returns to the default. */
export async function setWallpaper(roomId: string, wallpaper: string | null): Promise<void> {
  await answerOrRepeat(['wallpaper', roomId], () =>
    mainApi.put(apiPath`conversation/${roomId}/settings`, { wallpaper }),
  );
}

/** 0 lets messages stay. */
export async function setEphemeral(roomId: string, seconds: number): Promise<void> {
  await mainApi.put(apiPath`conversation/${roomId}/ephemeral`, { seconds });
}

/** The groups that the member shares with the other person of a direct chat. */
export const fetchCommonGroups = async (roomId: string) =>
  readList(unwrapData(await mainApi.get(apiPath`conversation/${roomId}/common-groups`)), readChatRoomSummary);

/** The server turns it over, so never send it again blindly. */
export async function toggleMute(roomId: string): Promise<void> {
  await Chat.ToggleMute(roomId);
}
